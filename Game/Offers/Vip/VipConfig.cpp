/*
 * Reads the VIP settings from the initial data and answers how points and levels relate. parse()
 * fills the single instance and then passes the player's own part to parseVipData(), which stores
 * it in PlayerData rather than here. Perks are kept as texts by level. calVipLevel() and
 * getLevelPoints() both rest on the list of thresholds, where index 0 belongs to level 1.
 */
#include "Game/Offers/Vip/VipConfig.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

VipConfig* VipConfig::inst()
{
    static Zentik::Lasting<VipConfig> one;
    return one.get();
}

void VipConfig::parse(IDataObject* document)
{
    // Comes before the checks, so the script function runs even when the document has no settings.
    clearVipDataLua();
    IDataObject* const vip = getMember(document, "vip");
    IDataObject* const setting = getMember(vip, "setting");
    if (!setting || !setting->isDictionary())
        return;

    m_loginPoint = setting->tryGetInt32("login_point", 0);
    m_payPoint = setting->tryGetInt32("payment_point", 0);
    m_costRcPoint = setting->tryGetInt32("cost_rc_point", 0);
    m_loginPackageId = setting->tryGetInt32("login_luckypackage_id", 0);
    m_opCostFactor = setting->tryGetInt32("transfer_op_cost", 0);

    IDataObject* const levels = setting->getObject("level");
    if (!levels || !levels->isArray())
        return;
    m_levelPointsVec.clear();
    for (IDataObject* const points : DataElements(levels))
        m_levelPointsVec.push_back(points->tryGetInt32());

    IDataObject* const perks = setting->getObject("perks");
    if (!perks || !perks->isDictionary())
        return;
    for (const auto [level, values] : DataMembers(perks))
    {
        if (!values->isDictionary())
            continue;
        // atoi() turns the key "3" into level 3, and a key without a leading number into level 0.
        Perks& ofLevel = m_perks[std::atoi(level)];
        ofLevel.clear();
        // Values that aren't strings become empty and so read as 0 or false later.
        for (const auto [key, value] : DataMembers(values))
            ofLevel[key] = value->isString() ? value->getString() : "";
    }
    parseVipData(vip->getObject("data"));
}

void VipConfig::parseVipData(IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // The VipData is made when the player has none yet; otherwise its fields are overwritten in
    // place.
    if (!player->getVipData())
        player->setVipData(new VipData);
    VipData& vip = *player->getVipData();
    vip.setQuickUsedNum(data->tryGetInt32("transfer_used_chance", 0));
    vip.setPackClaimedNum(data->tryGetInt32("pack_used_count", 0));
    vip.setVipPoints(data->tryGetInt32("point", 0));
    vip.setClaimLoginPoints(data->tryGetBool("get_login_point"));
    vip.setSelFarmSignId(data->tryGetInt32("sel_sign_id", 0));
    vip.setBuddyGiftLastTS(data->tryGetInt64("ts_last_send_buddy_gift"));
}

void VipConfig::clearVipDataLua()
{
    CLuaHelper::executeGlobalFunction("vip/vipData.lua", "clearVipData");
}

// Counts the thresholds before the first one that is too high, so they must ascend: with 10, 50
// and 100, 60 points give level 2 and 100 points give level 3.
int VipConfig::calVipLevel(int points) const
{
    if (points < 1)
        return 0;
    const auto firstMissed = std::find_if(m_levelPointsVec.begin(), m_levelPointsVec.end(),
                                          [points](int needed) { return needed > points; });
    return static_cast<int>(firstMissed - m_levelPointsVec.begin());
}

int VipConfig::getLevelPoints(int level) const
{
    if (level < 1)
        return 0;
    if (m_levelPointsVec.empty())
    {
        if (Zentik::CCrashHandler* const reporter = getApp()->getCrashHandler())
            reporter->reportCrashDebugMessage(0, "size of m_levelPointsVec is %d", 0);
        return 0;
    }
    // Levels above the highest get its threshold: with three levels, 5 becomes 3 and so index 2.
    return m_levelPointsVec[static_cast<size_t>(std::min(level, getMaxLevel()) - 1)];
}
