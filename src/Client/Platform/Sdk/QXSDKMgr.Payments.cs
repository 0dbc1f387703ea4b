/*
 * Starts purchases at one of three stores and looks after Google orders. Each request goes through
 * Awaited, which runs onFailed if the platform isn't ready, the store fails or no answer comes
 * within Patience, 180 seconds. The pay methods tell the game only that a payment succeeded; the
 * store's result goes to the log.
 */
using System.Text.Json.Nodes;
using Client.Platform.Bridge;

namespace Client.Platform;

// Payments. One that the player calls off fails like any other.
partial class QXSDKMgr
{
    public void payByQX(ClientProduct productInfo, Role roleInfo, JsonObject? payload, Action? onSucceed, Action? onFailed) =>
        Awaited("QX支付", "result", () => Store("qx").Pay(productInfo, roleInfo, payload), onSucceed, onFailed);

    public void payByGoogle(ClientProduct productInfo, Role roleInfo, JsonObject? payload, Action? onSucceed, Action? onFailed) =>
        Awaited("谷歌支付", "result", () => Store("google").Pay(productInfo, roleInfo, payload), onSucceed, onFailed);

    public void payByApple(ClientProduct productInfo, Role roleInfo, JsonObject? payload, Action? onSucceed, Action? onFailed) =>
        Awaited("苹果支付", "result", () => Store("apple").Pay(productInfo, roleInfo, payload), onSucceed, onFailed);

    /// <summary>Calls back before it returns.</summary>
    public void getProductListByGoogle(Action<List<ProductLocalizePrice>?>? onSucceed, Action? onFailed) =>
        Awaited("获取商品列表信息", "result", () => Awaitable.Create(() => Store("google").getProductLocalizePrice()), onSucceed, onFailed);

    /// <summary>
    /// onSucceed means that the check went through; whether an order is still open is in its
    /// argument, which may be null.
    /// </summary>
    public void checkUnconsumedOrderByGoogle(string productId, Action<TovelBool?>? onSucceed, Action? onFailed) =>
        Awaited("检测是否有未消耗定单", "result", () => Store("google").CheckUnconsumedOrder(productId), onSucceed, onFailed);

    public void consumeOrderByGoogle(string productId, Action<string?>? onSucceed, Action? onFailed) =>
        Awaited("消耗定单", "result", () => Store("google").ConsumeOrder(productId), onSucceed, onFailed);

    /// <summary>
    /// Called inside the lambdas, so an unknown store ends in onFailed if the lookup throws.
    /// </summary>
    static IPayService Store(string provider) => SDK.GetService<IPayService>(provider);
}
