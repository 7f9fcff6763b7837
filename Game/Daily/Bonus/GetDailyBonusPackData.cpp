/*
 * Prepares the getDailyBonusReward request and, on a reply, replaces the contents of the shared
 * lucky package with the rewards in it. Reply and failure both end in the controller's
 * onRequestFinished, with isGranted already set to the outcome.
 */
#include "Game/Daily/Bonus/GetDailyBonusPackData.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Bonus/DailyBonusControllor.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"

GetDailyBonusPackData::GetDailyBonusPackData()
{
    initWithMobile();
    setRequestType("getDailyBonusReward");
    addActionParams("getDailyBonusReward", true);
}

void GetDailyBonusPackData::process(Zentik::IDataObject* root)
{
    CLuckyPackageController& package = *controllers()->getLuckyPackageController();
    package.clearLuckyPackageData();
    // A missing or empty error text grants. Otherwise the loop gets null and the package stays
    // empty.
    m_isGranted = root && root->isDictionary() && !*root->getString("error", "");
    for (const auto [name, count] : Zentik::DataMembers(m_isGranted ? root->getObject("reward") : nullptr))
    {
        rewardItem item{name, count->tryGetInt32()};
        package.addLuckyPackage(item);
    }
    DailyBonusControllor::sharedDailyBonusControllor()->onRequestFinished(this);
}

void GetDailyBonusPackData::processError()
{
    m_isGranted = false;
    DailyBonusControllor::sharedDailyBonusControllor()->onRequestFinished(this);
}
