/*
 * Checks the arithmetic behind the consort carousel without a scene or a realm: how a braking
 * movement adds up to its distance, and which page or card a released drag settles on. The
 * functions take plain numbers, so each case stands alone.
 */
using Client.Features.Consorts;

namespace Tests.Features.Consorts;

public sealed class CarouselTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(640)]
    [InlineData(-3)]
    public void A_way_ends_exactly_at_its_goal(float way)
    {
        var coast = Coast.Brake(way, 2000, 100);
        var gone = 0f;

        // At 0.016 a step, a hundred steps are 1.6 seconds. The limit keeps a movement that never
        // ends from hanging the test, and the assertion after it reports that case.
        for (var step = 0; step < 100 && !coast.IsOver; step++)
            gone += coast.Advance(0.016f);

        Assert.True(coast.IsOver);
        Assert.Equal(way, gone, 0.01f);
    }

    /// <summary>
    /// The drag starts on page 1. At 1.1 it has moved a tenth and falls back, at 1.3 it has passed
    /// a fifth and turns. A flick turns even after 0.05, a negative one forwards, and past the last
    /// page 4 it stays at 4.
    /// </summary>
    [Theory]
    [InlineData(1.1f, 0, 1)]
    [InlineData(1.3f, 0, 2)]
    [InlineData(0.9f, 0, 1)]
    [InlineData(0.7f, 0, 0)]
    [InlineData(1.05f, -9, 2)]
    [InlineData(0.95f, 9, 0)]
    [InlineData(4, -9, 4)]
    public void A_flick_or_a_fifth_of_a_page_turns_it(float pages, float flick, int page) =>
        Assert.Equal(page, ConsortCarousel.PageAfter(pages, dragStart: 1, flick, last: 4));

    /// <summary>
    /// With cards 640 apart, 660 is nearest to card 1 and 1000 (about 1.6 cards) to card 2. However
    /// fast the release, it ends within 0 and 4, a positive speed leading towards the first card.
    /// </summary>
    [Theory]
    [InlineData(660, 0, 1)]
    [InlineData(1000, 0, 2)]
    [InlineData(100, 99_999, 0)]
    [InlineData(2500, -99_999, 4)]
    public void A_release_ends_on_a_card_of_the_strip(float offset, float speed, int card) =>
        Assert.Equal(card, ConsortCarousel.CardAfter(offset, speed, step: 640, sideWidth: 240, last: 4));
}
