/*
 * Decides whether a balloon may come, by its times, its languages and whether it was taken, and
 * turns the name of its reward into a kind. A name is either one of a few fixed words or the
 * number of an item.
 */
#include "Game/Offers/Balloon/RCBalloonContext.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/RewardKind.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <cstdlib>

void RCBalloonContext::reset()
{
    m_startTime = m_endTime = 0;
    m_hasGotReward = false;
    m_rewardNum = m_rewardId = 0;
    m_rewardTypeStr = m_activityId = m_description = nullptr;
    m_languages = engine::Array::create();
    m_rewardType = RCBalloonRewardNone;
}

void RCBalloonContext::parseRewardType()
{
    static constexpr std::pair<const char*, RCBalloonRewardType> kinds[] = {{"rc", RCBalloonRewardRC},
                                                                            {"coins", RCBalloonRewardCoins},
                                                                            {"op", RCBalloonRewardOP},
                                                                            {"power", RCBalloonRewardPower},
                                                                            {"gas", RCBalloonRewardGas}};
    m_rewardType = RCBalloonRewardNone;
    const std::string name = m_rewardTypeStr ? m_rewardTypeStr->text() : "";
    for (const auto& [known, type] : kinds)
    {
        if (name != known)
            continue;
        m_rewardType = type;
        // The result of findRewardKind() is used without a null check, so a name in the table
        // above must be known there too.
        m_flyText = engine::String::create(findRewardKind(name)->pictureFlight);
        return;
    }
    // atoi() gives 0 for a text that doesn't start with a number, so an unknown name leaves the
    // kind at none, while "1203" becomes item 1203.
    const int item = std::atoi(name.c_str());
    if (item < 1)
        return;
    m_rewardType = RCBalloonRewardItem;
    m_rewardId = item;
    m_flyText = m_rewardTypeStr;
}

bool RCBalloonContext::checkNeedShowRCBalloon()
{
    // A start still to come passes: the controller waits for it. A context fresh from reset()
    // fails at 0 < 0.
    return m_startTime < m_endTime && getServerSeconds() < m_endTime && !m_hasGotReward && languageAllowed();
}

bool RCBalloonContext::languageAllowed()
{
    const engine::Ref<engine::String> language =
        engine::String::create(getApp()->getLocalizationManager()->getCurrentLanguage());
    return m_languages->contains(language);
}
