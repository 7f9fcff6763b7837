/*
 * Fills the status panel of the HUD: the group of counters, the bars under the experience bar, the
 * friendship bar of a visit, and the star and gift on the experience bar. Nodes are found by tag
 * under `statusPanel`, so a step whose node is missing leaves quietly. On a visit `initInfoArray`
 * comes before `initBuddyExpsBar`, which puts its bar where the unfold button stands and has
 * `makeRoomForFriendship` push the counters aside. Which bar goes under the experience bar depends
 * on the farm, and `showLandscapeBar` later decides whether the landscape one is seen.
 */
#include "Game/HUD/HUDLayer.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CExpsBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr int groupZOrder = 1000;
constexpr float barScale = 0.8f;

/// Landscape points belong to the pets, who walk the roads.
bool isLandscapeUnlocked()
{
    Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
    // A feature nobody has registered yet is added as disabled, so the second lookup finds one and
    // the bar stays locked.
    if (!features->getFeature("pet_system"))
        features->add(new Zentik::CFeature("pet_system", false));
    const Zentik::CFeature* const pets = features->getFeature("pet_system");
    return pets->getEnabled() && GlobalData::instance()->getPlayerData()->getLevel() >= pets->getUnlcoklevel();
}
}

void HUDLayer::initInfoArray()
{
    // Cleared first, so that the early return below leaves no pointer to an older group.
    infoBarGroup = nullptr;
    const engine::Ref<Node> anchor(statusPanel ? statusPanel->childByTag(HUDTag::infoGroupAnchor) : nullptr);
    if (!anchor)
        return;
    const bool isNeighbor = GlobalData::instance()->isNeighbor();
    infoBarGroup = CInfoBarGroup::create(isNeighbor ? barScale : CInfoBarGroup::__fInfobarGroupScale, 255);
    if (isNeighbor)
        fillGroupForVisit();
    else
        refreshInfoBars();
    infoBarGroup->displayInfo(isNeighbor ? kPropertyKitchenVisit : kPropertyNorFerti);
    infoBarGroup->setHUD(this);

    Node* const root = childByTag(HUDTag::root);
    // The anchor's position is in the panel's coordinates and the group hangs on the root, so it
    // goes through world space. It must be read before the anchor is removed below.
    infoBarGroup->setPosition(root->convertToNodeSpace(statusPanel->convertToWorldSpace(anchor->getPosition())));
    root->addChild(infoBarGroup, groupZOrder, HUDTag::infoGroupAnchor);
    // On a visit the anchor is only hidden, because `initBuddyExpsBar` still looks it up by tag
    // and takes its z-order. At home nothing needs it after this.
    if (isNeighbor)
        anchor->setVisible(false);
    else
        anchor->removeFromParent();
}

void HUDLayer::fillGroupForVisit()
{
    infoBarGroup->setColumnCount(1);
    infoBarGroup->addInfoType(kPropertyCleanDeco);
    infoBarGroup->addInfoType(kPropertyKitchenVisit);
    // Two counters are there for any neighbour. The friendship ones need a relation of at least 1,
    // and the fluid also needs a class record: relation 0 gives two counters, relation 1 gives
    // five, or six with a record.
    NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor();
    if (!neighbor || neighbor->getRelationExp() < 1)
        return;
    for (const USER_PROPERTY_TYPE type : {kPropertyFriendTree, kPropertyBuddyFertilize, kPropertyBuddyCleanDeco})
        infoBarGroup->addInfoType(type);
    if (!neighbor->getClassRecord().empty())
        infoBarGroup->addInfoType(kPropertyBuddyFluid);
}

// Below the experience bar

CInfoBar* HUDLayer::addBelowExperience(USER_PROPERTY_TYPE type, int tag)
{
    // Gives null without a panel or experience bar, on a visit, or when the bar can't be created,
    // so callers that use the result must test it.
    const Node* const experience = statusPanel ? statusPanel->childByTag(HUDTag::expBar) : nullptr;
    CInfoBar* const bar = experience && !GlobalData::instance()->isNeighbor()
                              ? CInfoBar::create(type, {this, &HUDLayer::menuCallback}, barScale)
                              : nullptr;
    if (!bar)
        return nullptr;
    // One and a half heights down, centre to centre if both are anchored alike: a bar 40 high puts
    // the new one 60 lower.
    bar->setPosition(experience->getPosition() - Point(0, 1.5f * experience->getContentSize().height));
    statusPanel->addChild(bar, experience->getZOrder(), tag);
    if (hud::isFishing())
        bar->setTouchEnabled(false);
    return bar;
}

void HUDLayer::initCharmBar()
{
    if (isOnSecondFarm())
        return;
    // The bar is added even while it is locked, only hidden, so that `showLandscapeBar` can find
    // it by tag later.
    if (CInfoBar* const bar = addBelowExperience(kPropertyLandscape, HUDTag::landscapeBar))
        bar->setVisible(isLandscapeUnlocked());
}

void HUDLayer::initDPBar()
{
    // Shares its tag with the landscape bar. The two never meet, since that one is made only away
    // from the second farm.
    if (isOnSecondFarm())
        addBelowExperience(kPropertyDpPoint, HUDTag::landscapeBar);
}

void HUDLayer::initResortPointsBar()
{
    if (isOnSecondFarm())
        addBelowExperience(kPropertyResortPoint, HUDTag::resortPointBar);
}

/// It comes with the first road or pond, and stays.
void HUDLayer::showLandscapeBar()
{
    constexpr const char* shownKey = "landscape_bar_showed";
    Node* const bar = statusPanel ? statusPanel->childByTag(HUDTag::landscapeBar) : nullptr;
    // On the second farm this tag belongs to the points bar of `initDPBar`, which must not be
    // shown or hidden by the rule for landscape.
    if (!bar || GlobalData::instance()->isNeighbor() || isOnSecondFarm())
        return;
    ServerStoredData* const flags = ServerStoredData::instance();
    RoadController* const roads = RoadController::sharedInstance();
    bool isShown = flags->getBoolForKey(shownKey, false);
    // The flag is written once, at the first road or pond seen while the feature is unlocked.
    // Removing all the roads afterwards doesn't hide the bar again.
    if (!isShown && isLandscapeUnlocked() && (roads->getRoadsCountInMap() > 0 || roads->getPondsCountInMap() > 0))
    {
        flags->setBoolForKey(shownKey, true);
        isShown = true;
    }
    // The lock is tested again, as the stored flag outlives it: with the feature disabled the bar
    // hides although the flag is set.
    bar->setVisible(isShown && isLandscapeUnlocked());
    layoutManager->layout();
}

// Friendship with the visited neighbour

void HUDLayer::initBuddyExpsBar()
{
    // At home `initInfoArray` has removed the anchor, so this ends here and no friendship bar is
    // made.
    Node* const anchor = statusPanel ? statusPanel->childByTag(HUDTag::infoGroupAnchor) : nullptr;
    CInfoBar* const bar = anchor && infoUnfoldBtn
                              ? CInfoBar::create(kPropertyBuddyExp, {this, &HUDLayer::menuCallback}, barScale)
                              : nullptr;
    if (!bar)
        return;
    // Takes the place of the unfold button, which has another parent, hence the way through world
    // space. This has to happen before the button is moved aside below.
    bar->setPosition(
        statusPanel->convertToNodeSpace(infoUnfoldBtn->getParent()->convertToWorldSpace(infoUnfoldBtn->getPosition())));
    statusPanel->addChild(bar, anchor->getZOrder(), HUDTag::buddyExpBar);
    bar->setTouchEnabled(false);
    anchor->setVisible(false);
    makeRoomForFriendship(bar->getBoundingRect().size.width, 1);
}

/// Moves the other counters out of the bar's way, or back with `way` -1.
void HUDLayer::makeRoomForFriendship(float width, float way)
{
    constexpr float roomForBar = 35;
    const auto move = [way](Node* node, float x)
    {
        if (node)
            node->setPosition(node->getPosition() + Point(way * x, 0));
    };
    // Compared in world space, because the group and the button hang on different parents.
    const auto height = [](Node* node) { return node->getParent()->convertToWorldSpace(node->getPosition()).y; };
    // The bar stands where the unfold button was. Below the row it needs no room there.
    const bool isBelow = infoBarGroup && infoUnfoldBtn &&
                         height(infoBarGroup) - height(infoUnfoldBtn) > infoUnfoldBtn->getContentSize().height / 2;
    // The moves are all horizontal, so the height test gives the same answer on the way back, and
    // a call with the same width and `way` -1 undoes the first one exactly.
    move(infoUnfoldBtn, 1.1f * width);
    if (isBelow)
        return;
    // Negative, so the panel and the button go a little left again. With a width of 200 and a
    // scaled room of 35, the button ends 220 - 35 = 185 to the right and the group 116.
    const float back = -getApp()->getGraphicsContext()->adjustedScale(roomForBar);
    move(infoBarGroup, 0.58f * width);
    move(statusPanel->childByTag(HUDTag::opBar), 1.1f * width);
    move(statusPanel, back);
    move(infoUnfoldBtn, back);
}

Node* HUDLayer::getCloseReteNode()
{
    // Null unless `initBuddyExpsBar` has made the bar.
    return statusPanel ? statusPanel->childByTag(HUDTag::buddyExpBar) : nullptr;
}

void HUDLayer::initCurrentAvatar()
{
    if (!avatarIcon || !avatarFrame)
        return;
    CLuaHelper::Values ignored;
    // The script does the work on the two nodes it is handed. What it returns isn't used.
    CLuaHelper::executeGlobalFunction("farmstatus/avatarUtil.lua", "initCurrentAvatar",
                                      {{avatarIcon.get(), "Node"}, {avatarFrame.get(), "Node"}, true}, ignored, 1);
}

void HUDLayer::updateExpBar(int level)
{
    constexpr int starTag = 10086;
    constexpr int giftTag = 10087;
    const auto* const bar = dynamic_cast<CExpsBar*>(statusPanel ? statusPanel->childByTag(HUDTag::expBar) : nullptr);
    Node* const icon = bar ? bar->getIcon() : nullptr;
    // Normal levels, whose senior level is below 1, keep the plain bar. A missing bar ends here
    // too, since its icon is null then.
    if (PlayerData::normalToSeniorLevel(level) < 1 || !icon)
        return;

    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const engine::Size size = icon->getContentSize();
    // The star's tag tells that the icon and the fill have been swapped already, so the method can
    // be called again at every change of level or points.
    if (!icon->childByTag(starTag))
    {
        constexpr int belowTheLevel = -1;
        engine::Sprite* const star = textures->spriteWithFrameNameSafe("150levelup_star_xp.png");
        FX::hideAndShow(icon, star);
        star->setZOrder(belowTheLevel);
        star->setTag(starTag);
        FX::hideAndShow(bar->getFill(), textures->spriteWithFrameNameSafe("150levelup_woodheng_2.png"));
    }
    // Kept in world space, and set before the visit check: on a neighbour's farm the star's place
    // is known but the gift's is not updated.
    expBarStarPos = icon->convertToWorldSpace(icon->getAnchorPointInPoints());
    if (GlobalData::instance()->isNeighbor())
        return;
    Node* gift = icon->childByTag(giftTag);
    if (!gift)
    {
        gift = textures->spriteWithFrameNameSafe("panelui_gift1.png");
        icon->addChild(gift, 100, giftTag);
    }
    // Back to its place, for the hint may stop in the middle of a hop.
    gift->setPosition(size.width / 2 + getApp()->getGraphicsContext()->adjustedScale(65), size.height / 2);
    // Zero first, so that a script that leaves nothing counts as no points, not as the number of
    // some earlier use.
    GlobalData::instance()->setTempInt(0); // the script leaves the points there
    getApp()->getLuaService()->callLuaFunctionWithString("experience_bank/controller.lua",
                                                         "experience_bank_GetCanClaimPoints", "");
    const bool hasPoints = GlobalData::instance()->getTempInt() > 0;
    // Stopped on every call, or each refresh would start one more hint on top of the running one.
    // Without points it also ends the hint.
    gift->stopAllActions();
    gift->setVisible(hasPoints);
    if (hasPoints)
        FX::waitForClickAnim(gift);
    // Read after the gift was put back in its place, so a hop never shifts the stored point.
    expBarGiftBoxPos = gift->convertToWorldSpace(gift->getAnchorPointInPoints());
}
