/*
 * Fills the HUD's status panel with live counters and switches them as a whole. The counters for
 * experience, coins and currencies take over places the layout reserved and keep their tags, so
 * the later touch and visibility methods can find bars again by tag. The large group,
 * infoBarGroup, is filled type by type from what is ready or unlocked, and opening another group
 * folds it. On a neighbour's farm extra bars are placed relative to infoUnfoldBtn instead.
 * statusPanel, infoUnfoldBtn and the two groups are the state these methods share.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Island/CSecondFarmContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/HUD/CInfoBarSetting.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "engine-additions/NodeClone.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr float usualGroupScale = 0.8f;

// Gives null for a null panel, a missing tag or a node of another class. A layout placeholder that
// has not been replaced yet therefore counts as no bar.
CInfoBar* barAt(const Node* panel, int tag)
{
    return panel ? dynamic_cast<CInfoBar*>(panel->childByTag(tag)) : nullptr;
}

/// Puts the new node where the layout keeps a place for it.
void takePlace(Node* panel, int tag, Node* node)
{
    // The Ref keeps the placeholder alive after it leaves its parent, because its position and
    // z-order are still read below. The tag must exist in the panel: the three callers check that
    // first.
    const engine::Ref<Node> placeholder(panel->childByTag(tag));
    placeholder->removeFromParent();
    node->setPosition(placeholder->getPosition());
    panel->addChild(node, placeholder->getZOrder(), tag);
}

/// The plus button goes with the touch.
void setTouchable(CInfoBar* bar, bool touchable)
{
    // Callers may pass the result of a lookup straight in, as a missing bar is ignored.
    if (!bar)
        return;
    if (touchable)
        bar->showAddBtn();
    else
        bar->hideAddBtn();
    bar->setTouchEnabled(touchable);
}
}

// Experience, coins and currencies

void HUDLayer::initExpsBar()
{
    constexpr int unusedTag = 16;
    if (!statusPanel)
        return;
    CInfoBar* const bar = CInfoBar::create(kPropertyExperience, {this, &HUDLayer::menuCallback}, 1);
    if (bar && statusPanel->childByTag(HUDTag::expBar))
    {
        takePlace(statusPanel, HUDTag::expBar, bar);
        // The bar still shows the experience during a visit or while fishing, but it no longer
        // reacts to touch.
        if (GlobalData::instance()->isNeighbor() || hud::isFishing())
            bar->setTouchEnabled(false);
    }
    // This happens whether or not the bar was made, so the layout node with this tag is gone in
    // either case.
    statusPanel->removeChildByTag(unusedTag);
}

void HUDLayer::initCoinBar()
{
    constexpr int unusedTag = 51;
    const GlobalData* const session = GlobalData::instance();
    if (!statusPanel)
        return;
    CInfoBar* const bar = CInfoBar::create(kPropertyCoins, {this, &HUDLayer::menuCallback}, 1);
    if (bar && statusPanel->childByTag(HUDTag::coinBar))
    {
        takePlace(statusPanel, HUDTag::coinBar, bar);
        const bool isUnlocked = session->getIsTradeCurrencyUnlocked();
        // Touch needs all three: the player's own farm, no fishing and an unlocked trade currency.
        // One of them missing is enough to switch it off.
        if (!session->isMyFarm() || hud::isFishing() || !isUnlocked)
            bar->setTouchEnabled(false);
        // While the currency is locked the plus button is hidden too, and the signal is connected
        // so that onTcUnlocked can bring back both. With the currency already unlocked there is
        // nothing to wait for, so nothing is connected.
        if (!isUnlocked)
        {
            bar->hideAddBtn();
            getApp()->getEventCenter()->sigTCUnlocked.connect(this, &HUDLayer::onTcUnlocked);
        }
    }
    statusPanel->removeChildByTag(unusedTag);
}

void HUDLayer::initRCBar()
{
    constexpr int scaleTag = 52;
    if (!statusPanel)
        return;
    // The layout node only carries the scale for the group. Its scale must be read before the node
    // is removed on the next step; without the node the group gets 0.8.
    const Node* const model = statusPanel->childByTag(scaleTag);
    const float scale = model ? model->getScaleX() : usualGroupScale;
    statusPanel->removeChildByTag(scaleTag);
    if (!statusPanel->childByTag(HUDTag::currencyGroup))
        return;
    currencyGroup = CInfoBarGroup::create(scale, 255);
    currencyGroup->setColumnCount(1);
    currencyGroup->addInfoType(kPropertyRc);
    currencyGroup->addInfoType(kPropertyTradeCurrency);
    takePlace(statusPanel, HUDTag::currencyGroup, currencyGroup);
    // The bar can be looked up only after addInfoType has put its type into the group, so this has
    // to follow the calls above.
    if (!GlobalData::instance()->getIsTradeCurrencyUnlocked())
        setTouchable(currencyGroup->getInfoBar(kPropertyTradeCurrency), false);
    currencyGroup->addIconUnfoldMenu();
    currencyGroup->setHUD(this);
}

void HUDLayer::onTcUnlocked()
{
    constexpr int alertTag = 101010;
    constexpr int alertZOrder = 10;
    // Away from the player's own farm, or while fishing, neither the bars nor the alert change.
    // This matches the condition under which initCoinBar leaves the coin bar untouchable.
    if (!GlobalData::instance()->isMyFarm() || hud::isFishing())
        return;
    setTouchable(barAt(statusPanel, HUDTag::coinBar), true);
    if (currencyGroup)
        setTouchable(currencyGroup->getInfoBar(kPropertyTradeCurrency), true);
    QMAlertWindow* const alert = QMAlertWindow::create(
        Zentik::localized("tc_firstGetTips"), GameScene::sharedInstance(), "OK", "cancel", nullptr, false, true);
    alert->setTag(alertTag);
    // The alert goes through the node queue instead of being added to the scene here.
    controllers()->getNodeQueueManager()->pushNodeToQueue(alert, alertZOrder, 0, false, false);
}

// The group of all the others

void HUDLayer::refreshInfoBars()
{
    // During a visit the group tells what the player can do there, also after a new level.
    if (!infoBarGroup || GlobalData::instance()->isNeighbor())
        return;
    infoBarGroup->setColumnCount(3);
    // Runs over the enum values from kPropertyNorFerti to kPropertyRedToken, both included. It
    // depends on their order in the enum: a type declared between the two is offered to the group
    // without further change here.
    for (int type = kPropertyNorFerti; type <= kPropertyRedToken; ++type)
        addInfoBar(static_cast<USER_PROPERTY_TYPE>(type));
    if (controllers()->getMysteryStoreController()->isShopKindEnabled("festival"))
        addInfoBar(kPropertyFestivalToken);
    for (const USER_PROPERTY_TYPE type : {kPropertyOp, kPropertyPower, kPropertyGas})
        addInfoBar(type);
    // The saws are offered only once the second farm is unlocked, and each must still pass the
    // isReady check in addInfoBar.
    if (controllers()->getSecondFarmController()->getContext()->isUnlocked())
    {
        addInfoBar(kPropertyNorSaw);
        addInfoBar(kPropertySupSaw);
    }
    if (controllers()->getFishingController()->getContext()->getIsUnlocked())
        addInfoBar(kPropertyFishingChance);
    addInfoBar(kPropertyLuckyWheelToken);
    // This type goes to the group directly, so the unlocked barn alone decides and CInfoBarSetting
    // is not asked.
    if (SkillManager::sharedInstance()->isRareSeedsBarnUnlock())
        infoBarGroup->addInfoType(kPropertyFluid);
    for (const USER_PROPERTY_TYPE type : {kPropertyEssence, kPropertyCruisersToken, kPropertyCleanTicket})
        addInfoBar(type);
}

bool HUDLayer::addInfoBar(USER_PROPERTY_TYPE type)
{
    // The result tells whether the type was handed to the group: false means there is no group or
    // the type is not ready.
    if (!infoBarGroup || !CInfoBarSetting::instance()->isReady(type))
        return false;
    infoBarGroup->addInfoType(type);
    return true;
}

void HUDLayer::showDisPlayInfoBar(USER_PROPERTY_TYPE type)
{
    if (infoBarGroup)
        infoBarGroup->displayInfo(type);
}

void HUDLayer::foldInfoGroup()
{
    // unfoldInfoList is called only while the list is open, so folding a group that is already
    // folded changes nothing.
    if (infoBarGroup && !infoBarGroup->isInfoGroupFolded())
        infoBarGroup->unfoldInfoList();
}

void HUDLayer::foldCurrencyGroup()
{
    if (currencyGroup && !currencyGroup->isInfoGroupFolded())
        currencyGroup->unfoldInfoList();
}

void HUDLayer::onInfoBarGroupUnfolded(CInfoBarGroup* group, bool unfolded)
{
    // Another group that opens folds this one, so the two lists are not open together. When
    // another group closes, nothing needs to be done.
    if (group != infoBarGroup)
    {
        if (unfolded)
            foldInfoGroup();
        return;
    }
    // The list covers the button below the counter, so another one on top closes it.
    constexpr int aboveCounters = 1001;
    constexpr int foldMenuTag = 74;
    Node* const root = childByTag(HUDTag::root);
    // The old menu goes first on each call. That is how the extra button disappears when the list
    // folds, and why repeated unfolding does not pile up menus.
    root->removeChildByTag(foldMenuTag);
    // Null when the list is folding or there is no button to copy, and the method then ends with
    // the old menu removed.
    engine::MenuItemSprite* const button =
        unfolded && infoUnfoldBtn ? NodeClone::copyCCMenuItemSprite(infoUnfoldBtn.get()) : nullptr;
    if (!button)
        return;
    // The button sits at the menu's origin, so the menu's position alone decides where it appears.
    // Turned by 180 degrees, it points the opposite way to the original.
    button->setPosition(0, 0);
    button->setRotation(180);
    button->setTarget({this, &HUDLayer::menuCallback});
    engine::Menu* const menu = engine::Menu::create();
    // The original button has a different parent, so its position goes through world space into
    // the root's coordinates to lay the copy exactly over it.
    menu->setPosition(
        root->convertToNodeSpace(infoUnfoldBtn->getParent()->convertToWorldSpace(infoUnfoldBtn->getPosition())));
    menu->addChild(button, 0, HUDTag::infoUnfold);
    root->addChild(menu, aboveCounters, foldMenuTag);
}

// All of them

void HUDLayer::showHUDBar(bool visible)
{
    if (GlobalData::instance()->isNeighbor() || !statusPanel)
        return;
    for (const int tag : {HUDTag::expBar, HUDTag::coinBar, HUDTag::opBar})
        hud::show(statusPanel->childByTag(tag), visible);
    hud::show(currencyGroup, visible);
    hud::show(infoUnfoldBtn, visible);
    hud::show(infoBarGroup, visible);
    // The last place in the panel holds one of two bars, depending on whether the player is on
    // water. isTouchHUDBar makes the same choice.
    hud::show(statusPanel->childByTag(hud::isOnWater() ? HUDTag::resortPointBar : HUDTag::landscapeBar), visible);
    if (visible)
        showLandscapeBar(); // It comes with the first road only.
}

void HUDLayer::isTouchHUDBar(bool touchable)
{
    // Unlike showHUDBar, this also leaves the counters alone on a stranger's farm.
    if (GlobalData::instance()->isNeighbor() || GlobalData::instance()->isStranger() || !statusPanel)
        return;
    if (CInfoBar* const bar = barAt(statusPanel, HUDTag::expBar))
        bar->setTouchEnabled(touchable);
    if (expBankBtn)
        expBankBtn->setEnabled(touchable);
    // The coin bar and the trade currency bar are switched with setUsable, while the experience
    // bar and the others looked up by tag get setTouchEnabled.
    if (CInfoBar* const bar = barAt(statusPanel, HUDTag::coinBar))
        bar->setUsable(touchable);
    if (currencyGroup)
    {
        if (CInfoBar* const bar = currencyGroup->getInfoBar(kPropertyTradeCurrency))
            bar->setUsable(touchable);
        if (currencyGroup->getMenuItem())
            currencyGroup->getMenuItem()->setEnabled(touchable);
    }
    if (CInfoBar* const bar = barAt(statusPanel, HUDTag::opBar))
        bar->setTouchEnabled(touchable);
    if (infoUnfoldBtn)
        infoUnfoldBtn->setEnabled(touchable);
    if (infoBarGroup)
        infoBarGroup->setUsable(touchable);
    if (CInfoBar* const bar = barAt(statusPanel, hud::isOnWater() ? HUDTag::resortPointBar : HUDTag::landscapeBar))
        bar->setTouchEnabled(touchable);
}

void HUDLayer::infoAnimationOver(Node*, USER_PROPERTY_TYPE type)
{
    getApp()->getEventCenter()->sigInfoAnimationOver(false, type);
}

void HUDLayer::charmPosintGuide()
{
    if (CInfoBar* const bar = barAt(statusPanel, HUDTag::landscapeBar))
        bar->guide();
}

void HUDLayer::removeStatusUI()
{
    removeChildByTag(HUDTag::statusUI, true);
}

// On a neighbour's farm

void HUDLayer::resetCloseRateVisible()
{
    if (!statusPanel)
        return;
    const NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor();
    CInfoBar* const bar = barAt(statusPanel, HUDTag::buddyExpBar);
    // A bar is wanted only for a known neighbour with relation experience above 0. It is created
    // only if absent, so calling this again does not add a second one.
    if (neighbor && neighbor->getRelationExp() > 0)
    {
        if (!bar)
            initBuddyExpsBar();
        return;
    }
    if (!bar)
        return;
    // The width has to be measured before the bar is removed, since the bar may not outlive its
    // removal.
    makeRoomForFriendship(bar->getBoundingRect().size.width, -1);
    bar->removeFromParent();
}

/// Beside the unfold button, shifted by parts of the bar's size and by design points. Null away from neighbours.
CInfoBar* HUDLayer::addVisitBar(USER_PROPERTY_TYPE type, int tag, const Point& shift, const Point& sizes)
{
    if (!GlobalData::instance()->isNeighbor() || !statusPanel || !infoUnfoldBtn)
        return nullptr;
    CInfoBar* const bar = CInfoBar::create(type, 1);
    if (!bar)
        return nullptr;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const engine::Size size = bar->getBoundingRect().size;
    // The unfold button lives under another parent, so its place is converted through world space
    // into the panel's coordinates.
    const Point place =
        statusPanel->convertToNodeSpace(infoUnfoldBtn->getParent()->convertToWorldSpace(infoUnfoldBtn->getPosition()));
    const Node* const neighbor = statusPanel->childByTag(HUDTag::currencyGroup);
    // sizes counts in bar sizes and shift in design points. For a bar of 100 by 40 with sizes {1,
    // -1} and shift {4, -10}, x changes by 100 + adjustedScale(4) and y by -40 +
    // adjustedScale(-10).
    bar->setPosition(place + Point(sizes.x * size.width + graphics.adjustedScale(shift.x),
                                   sizes.y * size.height + graphics.adjustedScale(shift.y)));
    statusPanel->addChild(bar, neighbor ? neighbor->getZOrder() : 0, tag);
    return bar;
}

void HUDLayer::initCleanDecoBar()
{
    // The anchor is removed at the end, so a second call stops here and does not add another bar.
    if (!GlobalData::instance()->isNeighbor() || !statusPanel || !infoUnfoldBtn ||
        !statusPanel->childByTag(HUDTag::infoGroupAnchor))
        return;
    const Node* const model = statusPanel->childByTag(HUDTag::opBar);
    // The new bar inherits the scale of the opBar node, which must be read before that node is
    // removed.
    const float scale = model ? model->getScaleX() : usualGroupScale;
    statusPanel->removeChildByTag(HUDTag::opBar);
    CInfoBar* const bar = CInfoBar::create(kPropertyCleanDeco, {this, &HUDLayer::menuCallback}, scale);
    if (!bar)
        return;
    bar->setPosition(
        statusPanel->convertToNodeSpace(infoUnfoldBtn->getParent()->convertToWorldSpace(infoUnfoldBtn->getPosition())));
    statusPanel->addChild(bar, statusPanel->childByTag(HUDTag::infoGroupAnchor)->getZOrder(), HUDTag::cleanDecoBar);
    statusPanel->removeChildByTag(HUDTag::infoGroupAnchor);
}

void HUDLayer::intBuddyFertiBar()
{
    // initFriendTreeBar uses the same tag 82 and the same place, so a lookup by that tag does not
    // tell the two bars apart.
    addVisitBar(kPropertyBuddyFertilize, 82, {4, -10}, {1, -1});
}

void HUDLayer::initBuddyCleanDecoBar()
{
    addVisitBar(kPropertyBuddyCleanDeco, 85, {4, -10}, {1, -1});
}

void HUDLayer::initFriendTreeBar()
{
    addVisitBar(kPropertyFriendTree, 82, {4, -10}, {1, -1});
}

void HUDLayer::initKitchenActivityBar()
{
    constexpr float roomForBar = 15;
    // The panel moves left to make room only if the bar was really added. Each successful call
    // moves it again by the same amount, so this belongs to setting up a visit once.
    if (addVisitBar(kPropertyKitchenVisit, HUDTag::kitchenVisitBar, {20, 0}, {1, 0}))
        statusPanel->setPosition(statusPanel->getPosition() -
                                 Point(getApp()->getGraphicsContext()->adjustedScale(roomForBar), 0));
}
