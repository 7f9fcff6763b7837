/*
 * Opens lucky packages: it finds how many to open, compares their rare goods with the room left,
 * sends the request and shows the rewards from the reply. The chosen package and count stay in
 * m_packageId and m_packageCount, which have to be set before checkRoomForPackages() and
 * requestLuckyPackages() read them. The reply passes through onRequestUpdateDone() to
 * showLuckyPackages(), which is static and needs no gift box object.
 */
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftUseUpdateRequest.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"

using Zentik::localized;

namespace
{
constexpr const char* openPackages = "useLuckypackage";
}

void CGiftBoxLayerImp::onUseMultiLuckyBox(StoreData* gift)
{
    constexpr int zOrder = 100;
    // Set first because both ways below lead to onOkButton(), one through the panel and one at
    // once. A single package needs no question about the count.
    m_countFor = CountFor::LuckyPackages;
    const int count = CGiftService::instance()->getGiftItemCountById(gift->getId(), false);
    if (count > 1)
        openCountPanel(*gift, count, count, 0, GiftModeUse, zOrder);
    else if (count == 1)
        onOkButton(gift->getId(), 1);
}

bool CGiftBoxLayerImp::checkRoomForPackages()
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("luckypackage/luckport.lua", "getLuckyPackageMaxRareObjNumber",
                                      {m_packageId, m_packageCount}, answers, 2);
    const int rareGoods = answers.empty() ? 0 : CLuaHelper::getIntValue(answers[0]);
    const int room = LabBarnController::instance()->getAvailableCapacity();
    // With no room at all the player is only told. With some room but too little, such as 5 rare
    // goods for 3 places, the alert asks, and this object hears the answer. The comma drops the
    // void of askOnFarm() and returns false.
    if (rareGoods > 0 && room == 0)
        return askOnFarm(localized("pr_dis_rare_barn"), false), false;
    if (rareGoods > room)
        return askOnFarm(localized("pr_dis_less_gift"), true), false;
    const GlobalData& data = *GlobalData::instance();
    if (answers.size() == 2 && CLuaHelper::getBoolValue(answers[1]) &&
        data.getCleanTicket() >= data.getMaxCleanTicketNum())
        return askOnFarm(localized("clean_ticket_over_max"), true), false;
    return true;
}

void CGiftBoxLayerImp::askOnFarm(const char* question, bool isAnswerHeard)
{
    constexpr int tag = 665;
    QMAlertWindow* const alert =
        QMAlertWindow::create(question, isAnswerHeard ? this : nullptr, localized("OK"), localized("cancel"));
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER, tag);
    m_farmAlert = alert;
}

void CGiftBoxLayerImp::requestLuckyPackages()
{
    constexpr int longestWait = 10;
    CLoadingScreen::show(true);
    QMGameStateController::instance()->sendAfterSave(
        new CGiftUseUpdateRequest(openPackages, m_packageId, m_packageCount), longestWait);
}

void CGiftBoxLayerImp::onRequestUpdateDone(const char* type, Zentik::IDataObject* reply, int packageId, int count)
{
    // Compares the characters, not the pointers. The type must not be null.
    if (std::string_view(type) != openPackages)
        return;
    showLuckyPackages(reply, packageId, count, m_owner);
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
}

bool CGiftBoxLayerImp::showLuckyPackages(Zentik::IDataObject* reply, int packageId, int count, engine::Node* parent)
{
    constexpr int zOrder = 100;
    if (!reply || !reply->isDictionary())
        return false;
    // A text here means that no packages were opened, and it serves as the key of the message.
    if (const char* const error = reply->getString("error", ""); *error)
    {
        QMAlertWindow::Show(0, localized(error), nullptr, localized("OK"));
        return false;
    }
    CLuckyPackageController& packages = *controllers()->getLuckyPackageController();
    // Cleared first so that rewards of an earlier reply don't mix with these. A member "12" with
    // the value 3 adds a reward of 3 for item 12.
    packages.clearLuckyPackageData();
    for (const auto [item, number] : Zentik::DataMembers(reply->getObject("luckypackage_reward")))
    {
        rewardItem reward{item, number->tryGetInt32()};
        packages.addLuckyPackage(reward);
    }
    CLuckyPackageLayer* const panel = CLuckyPackageLayer::create(packageId, count);
    if (!panel)
        return false;
    panel->setFlyToLabBarn(true);
    parent->addChild(panel, zOrder);
    return true;
}
