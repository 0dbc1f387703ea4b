/*
 * Hands out the wedding record that Open makes from an id.
 */
using Client.Features.Consorts;

namespace Client.Login;

partial class AccountSettingMgr
{
    public BazaarConsortMarry bazaarConsortMarry => Open(static id => new BazaarConsortMarry(id));
}
