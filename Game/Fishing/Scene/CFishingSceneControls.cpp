/*
 * Turns touches and button presses on the fishing screen into actions, and keeps the tool on the
 * sea and the gear icons in step with the chosen mode. Where net fishing is unlocked, a touch goes
 * first to the mode switch and the quick-finish tip. After them come the season panel and the
 * tool's tip, and last a throw on the sea. Flags set when a touch begins decide what its end may
 * do. m_isBusy stops new presses of the switch, the buttons and throws alike. The mode itself is
 * kept in fishing(), and what is drawn here is derived from it.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Panels/CFishingAchievementLayer.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/Fishing/Panels/CFishingBoostSelectFishLayer.h"
#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"
#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/NewQMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

// Touches

bool CFishingScene::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // While the scene is being left, the touch is still claimed but presses nothing;
    // ccTouchEnded() checks the same flag.
    if (m_isLeaving)
        return true;
    // Only a touch that finds none tracked clears m_hasTouchMoved. If a second finger cleared it
    // too, a drag under way would end as a tap and could throw the line.
    if (!m_isTracking)
    {
        m_isTracking = true;
        m_hasTouchMoved = false;
    }
    if (fishing().isNetFishingUnlocked())
    {
        touchModeSwitch(touch, true);
        touchQuickFinishBegin(touch);
    }
    return true;
}

void CFishingScene::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!m_isLeaving && fishing().isNetFishingUnlocked())
    {
        touchModeSwitch(touch, false);
        touchQuickFinishMove(touch);
    }
    // There is no minimum distance: any move makes the touch a drag, which neither opens the
    // tool's tip nor throws. The mode switch, the quick-finish button and the season icon don't
    // look at this flag.
    m_hasTouchMoved = true;
}

// Undoes the pressed look and drops both claims without acting on either, so a touch cut off by
// cancelTouches() or the system switches no mode and asks no question.
void CFishingScene::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    constexpr engine::Color3B white = {255, 255, 255};
    m_isTracking = false;
    if (m_isModeSwitchTouch)
        FX::setRecursiveColor(findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch}), white);
    if (m_isQuickFinishTouch)
        setQuickFinishColor(white);
    m_isModeSwitchTouch = m_isQuickFinishTouch = false;
}

void CFishingScene::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_isTracking = false;
    if (m_isLeaving)
        return;
    if (fishing().isNetFishingUnlocked())
    {
        if (endModeSwitchTouch(touch))
            return;
        // touchQuickFinishEnd() rewrites the flag: it stays true only if the finger was also
        // lifted on the button. That is why it is tested again below. A release outside goes on as
        // an ordinary touch.
        if (m_isQuickFinishTouch)
            touchQuickFinishEnd(touch);
        if (m_isQuickFinishTouch)
            return;
    }
    // castNet() dereferences the fishing state without a check of its own, so a touch must not get
    // past this line without one.
    if (!m_isTouchReady || !fishingContext().getFishingState() || CFishingGuideLayer::isInNetFishGuide())
        return;

    Node* const season = findNode(m_seasonPanel.get(), {1});
    if (season && m_seasonPanel->isVisible() && containsTouchLocation(touch, season))
        return popNetFishPeriodStaus();
    // A tap on the tool opens its tip; any other touch that gets this far closes it. Neither
    // branch returns, so the same tap goes on to the checks below and may throw as well.
    if (!m_hasTouchMoved && m_fishingTool && m_fishingTool->isVisible() &&
        containsTouchLocation(touch, m_fishingTool.get()))
        popNetFishingNotifyTip();
    else
        hideNetFishingNotifyTip();
    if (fishingContext().isNetFishing() || m_isBusy || m_hasTouchMoved || !isOnSea(touch->getLocation()))
        return;
    if (fishing().isNetFishState())
        castNet();
    else
        tryStartFishing();
}

// Leaves out the margins of the window, its lower left quarter and the area between the gear
// buttons. In a window of 1000 x 600, x must be from 100 to 900 and y from 60 to 570, and not both
// x < 500 and y < 300. So (300, 200) is refused, while (300, 400) passes unless
// getDisablePullRodArea() contains it.
bool CFishingScene::isOnSea(const Point& place)
{
    const Size size = getWindow();
    const bool isAtButtons = place.x < size.width / 2 && place.y < size.height / 2;
    return !isAtButtons && place.x >= 0.1f * size.width && place.x <= 0.9f * size.width &&
           place.y >= 0.1f * size.height && place.y <= 0.95f * size.height && !getDisablePullRodArea().contains(place);
}

// The net is asked for before the float, so a player without either gets one message at a time,
// with a hand on the button that mends it. Needs a fishing state, which ccTouchEnded() has
// checked.
void CFishingScene::castNet()
{
    const CFishingState& cast = *fishingContext().getFishingState();
    if (!cast.getFishNet())
    {
        showMessage(localized("net_unselect"));
        pointAt(getBtn(0), 0);
    }
    else if (!cast.getFishFloat())
    {
        showMessage(localized("anchor_unselect"));
        pointAt(getBtn(1), 30);
    }
    else
        startNetFishing();
}

void CFishingScene::showMessage(const char* text)
{
    GameScene::sharedInstance()->addChild(QMAlertWindow::create(text, nullptr, localized("OK")), BIGGER_ZORDER);
}

void CFishingScene::tellOverFarm(const char* key)
{
    NewQMAlertWindow* const alert = NewQMAlertWindow::create("", localized(key), nullptr, AlertCharacter_1);
    if (!alert)
        return;
    GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER);
    // The scene holds its own reference after addChild(), so the one that came from create() is
    // given back here. Without this the window would outlive its closing.
    alert->release();
}

// Only builds the window: the caller has to add it to a scene. Otherwise m_isBusy stays set with
// no question on the screen to answer, and neither buttons nor throws react.
QMAlertWindow* CFishingScene::ask(int tag, const char* text)
{
    QMAlertWindow* const alert = QMAlertWindow::create(text, this, localized("OK"), localized("cancel"));
    alert->setTag(tag);
    m_isBusy = true; // until it is answered
    return alert;
}

// Does nothing when the button already has a hand, so repeated taps on the sea don't stack them.
// The tag is also what removePointingHand() finds it by.
void CFishingScene::pointAt(Node* button, float degrees)
{
    if (!button || button->childByTag(FishingSceneTagPointingHand))
        return;
    GuideHand* const hand = GuideHand::create();
    button->addChild(hand, BIGGER_ZORDER, FishingSceneTagPointingHand);
    hand->pointAt(middleOf(*button), GuideHand::Direction::Up);
    hand->setRotation(degrees);
}

void CFishingScene::removePointingHand()
{
    // Kinds 0 and 1, the rod and hook buttons, are the two that castNet() points at.
    for (const int kind : {0, 1})
        if (Node* const button = getBtn(kind))
            button->removeChildByTag(FishingSceneTagPointingHand);
}

// Rod or net

bool CFishingScene::isOnModeSwitch(engine::Touch* touch)
{
    Node* const toggle = findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch});
    // Part 5 is the area to touch where the layout has one; otherwise part 1 serves.
    Node* const area = findNode(toggle, {5}) ? findNode(toggle, {5}) : findNode(toggle, {1});
    return containsTouchLocation(touch, area);
}

// The beginning of a touch decides whether it belongs to the switch; later moves only recolour it.
// A finger that slides onto the switch from elsewhere therefore never presses it, while one that
// slides off and back still does.
void CFishingScene::touchModeSwitch(engine::Touch* touch, bool begins)
{
    constexpr engine::Color3B pressed = {100, 100, 100};
    constexpr engine::Color3B white = {255, 255, 255};
    const bool isInside = isOnModeSwitch(touch);
    if (begins)
        m_isModeSwitchTouch = !m_isBusy && !fishingContext().isNetFishing() && isInside;
    if (m_isModeSwitchTouch)
        FX::setRecursiveColor(findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch}), isInside ? pressed : white);
}

// The result tells ccTouchEnded() whether to stop. With a net out, a release on the switch is
// answered with a refusal, wherever the touch began. Otherwise a touch that began on the switch is
// used up even when it ends outside, but the mode changes only if it ends inside.
bool CFishingScene::endModeSwitchTouch(engine::Touch* touch)
{
    constexpr engine::Color3B white = {255, 255, 255};
    // The scene may have become busy after the press. The touch is then still used up, but the
    // mode stays.
    if (m_isBusy)
        return m_isModeSwitchTouch;
    const bool isInside = isOnModeSwitch(touch);
    if (fishingContext().isNetFishing())
    {
        if (isInside)
            tellOverFarm("fishing_forbid");
        m_isModeSwitchTouch = false;
        return isInside;
    }
    if (!m_isModeSwitchTouch)
        return false;
    FX::setRecursiveColor(findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch}), white);
    if (isInside)
        switchMode();
    return true;
}

// The new mode has to be set first, because the marks, the tool and both icons read it from
// fishing() when they are drawn. The boost is dropped with the old mode, so the next throw doesn't
// carry it over.
void CFishingScene::switchMode()
{
    const bool isNetMode = !fishing().isNetFishState();
    fishing().setNetFishState(isNetMode);
    ServerStoredData::instance()->setBoolForKey(netModeKey, isNetMode);
    fishingContext().setIsFishBoosting(false);
    fishingContext().setBoostFishId(0);
    updateModeMarks();
    placeFishTool();
    addRodImage();
    addHookImage();
    setBoostContinueVisible(!isNetMode);
}

void CFishingScene::updateModeMarks()
{
    const bool isNetMode = fishing().isNetFishState();
    const std::pair<Node*, bool> marks[] = {{findNode(m_leftPanel.get(), {FishingSceneTagNetMark}), isNetMode},
                                            {findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch, 4}), isNetMode},
                                            {findNode(m_leftPanel.get(), {FishingSceneTagRodMark}), !isNetMode},
                                            {findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch, 2}), !isNetMode}};
    for (const auto& [mark, isShown] : marks)
        hud::show(mark, isShown);
}

// The old tool goes first, found by its tag, so there is one at most on the sea. placeRod() relies
// on this when it unloads the sheet of the rod before.
void CFishingScene::placeFishTool()
{
    m_sea->removeChildByTag(FishingSceneTagFishingTool);
    if (fishing().isNetFishState())
        placeFishNets();
    else
        placeRod();
}

void CFishingScene::placeTool(Node* tool, const Point& shift)
{
    tool->setPosition(m_sea->getRodPos() + shift);
    m_sea->addChild(tool, 1, FishingSceneTagFishingTool);
}

void CFishingScene::placeRod()
{
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    const std::string id = std::to_string(fishingContext().getCurrFishingRodId());
    const std::string sheet = QMUtils::getAvailableResourcePath(id + "/texture.plist");
    // Without the sheet the sea stays empty, as placeFishTool() has already removed the old tool.
    if (!QMUtils::fileExistsAtPath(sheet))
        return;
    // Just one rod's sheet is kept loaded. When the same rod is placed again, it isn't unloaded.
    if (!m_rodSheet.empty() && m_rodSheet != sheet)
        unloadFishingSheet(m_rodSheet);
    m_rodSheet = sheet;
    textures.loadTextureSheet(sheet.c_str());
    Sprite* const rod = textures.spriteWithFrameNameSafe((id + "_animate0_0.png").c_str());
    rod->setScale(hud::adjusted(engine::Director::instance()->getContentScaleFactor() * 0.5f));
    Sprite* const shadow = textures.spriteWithFrameNameSafe("shadow_rod.png");
    shadow->setPosition(0.42f * rod->getContentSize().width, hud::adjusted(3));
    // The negative order draws the shadow behind the rod, though it is the rod's child and moves
    // and scales with it.
    rod->addChild(shadow, -1);
    placeTool(rod, {hud::adjusted(15), -hud::adjusted(15)});
    m_fishingTool = rod;
}

void CFishingScene::hideFishRod()
{
    if (m_fishingTool)
        m_fishingTool->setVisible(false);
}

// Replaces the icon under the tag, so calls don't pile up icons. The icon takes 60% of the button
// and is turned against it: on a button at 30 degrees it gets -30 and stands upright. Without an
// item the empty frame is shown.
void CFishingScene::setButtonIcon(Node* button, const StoreData* item, const char* emptyFrame, int tag)
{
    constexpr float share = 0.6f;
    if (!button)
        return;
    button->removeChildByTag(tag);
    const Size& size = button->getContentSize();
    IconNode* const icon = IconNode::create(size * share);
    if (item)
        icon->setIcon(IconType_Item, item->getId());
    else
        icon->setIconSpriteFrame(emptyFrame);
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(0.5f * size.width, 0.45f * size.height);
    icon->setRotation(-button->getRotation());
    button->addChild(icon, 1, tag);
}

void CFishingScene::addRodImage(engine::Object*)
{
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast)
        return;
    // The first button stands for the net in net mode and for the rod otherwise. The cast gives
    // both branches of the choice a common type.
    const StoreData* const rod =
        fishing().isNetFishState() ? static_cast<StoreData*>(cast->getFishNet()) : cast->getFishingRod();
    setButtonIcon(getBtn(0), rod, "fish_icon_nets.png", FishingSceneTagRodIcon);
}

void CFishingScene::addHookImage(engine::Object*)
{
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast)
        return;
    const StoreData* const hook =
        fishing().isNetFishState() ? static_cast<StoreData*>(cast->getFishFloat()) : cast->getFishhook();
    setButtonIcon(getBtn(1), hook, "fish_icon_hook.png", FishingSceneTagHookIcon);
}

/// The icons on the buttons renew themselves; the net on the sea is made of icons too.
void CFishingScene::onInternetImageReady(const char*, const char*, const char*)
{
    if (fishing().isNetFishState() && fishingContext().getFishingState())
        placeFishTool();
}

// Buttons

void CFishingScene::menuCallBack(engine::Object* sender)
{
    // Presses are dropped while the scene isn't ready, is busy or is being left, and during the
    // net guide. The sender's tag picks the action, so each button or menu item wired to this
    // method needs its own tag.
    auto* const button = dynamic_cast<Node*>(sender);
    if (!button || !m_isTouchReady || m_isBusy || m_isLeaving || CFishingGuideLayer::isInNetFishGuide())
        return;
    engine::cancelTouches(); // a second finger on the sea would cast behind the panel
    playClick();
    m_hud->foldInfoGroup();
    m_hud->foldCurrencyGroup();
    switch (button->getTag())
    {
    case FishingSceneTagBuyButton:
    case FishingSceneTagChanceHolder:
        // With 3 chances or more the press only folds the groups of the HUD.
        if (fishingContext().getCurrFishingChance() <= fewChances)
            showBuyChanceAlert();
        break;
    case FishingSceneTagBook:
        return showFishingAchievementLayer(false);
    case FishingSceneTagRodButton:
    case FishingSceneTagHookButton:
        // Gear can't be changed while a net is out.
        if (fishingContext().isNetFishing())
            return showForbidden(button);
        removePointingHand();
        if (button->getTag() == FishingSceneTagRodButton)
            return showFishingRodSelectLayer(nullptr);
        return showFishingHookSelectLayer();
    case FishingSceneTagBaitBarrel:
    case FishingSceneTagBaitBar:
    case FishingSceneTagBaitCaption:
    case FishingSceneTagBaitButton:
        return showFishingBaitTradeLayer();
    case FishingSceneTagBoostButton:
        return repeatBoost();
    case FishingSceneTagUpgradePeriodButton:
        if (currentScene() != SceneTypeDefault)
            return fishing().showMarineLabSkillIntroLayer("period");
        // The window gets no delegate, so its answer doesn't come to clickedButtonAtIndex().
        m_root->addChild(
            QMAlertWindow::create(localized("net_period_upgrade"), nullptr, localized("OK"), localized("cancel")),
            BIGGER_ZORDER);
        break;
    default:
        break;
    }
}

void CFishingScene::showForbidden(Node* button)
{
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, localized("fishing_forbid"), "");
    if (!tip)
        return;
    // The tip is added to the farm's scene and not to the button, hence the world position.
    tip->setPosition(button->convertToWorldSpace(middleOf(*button)));
    tip->adjustTapTipsPosition(tip->getPosition());
    GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
}

// Panels

void CFishingScene::showFishingRodSelectLayer(CFishingRod* rod)
{
    if (CFishingRodSelectLayer* const panel = CFishingRodSelectLayer::create(rod))
        m_root->addChild(panel, 0, FishingSceneTagRodSelect);
}

void CFishingScene::showFishingHookSelectLayer()
{
    if (CFishingHookSelectLayer* const panel = CFishingHookSelectLayer::create())
        m_root->addChild(panel, 0, FishingSceneTagHookSelect);
}

void CFishingScene::showFishingBaitTradeLayer()
{
    if (CFishingBaitTradeLayer* const panel = CFishingBaitTradeLayer::create())
        m_root->addChild(panel, 0, FishingSceneTagBaitTrade);
}

void CFishingScene::showFishingAchievementLayer(bool caughtFish)
{
    if (CFishingAchievementLayer* const book = CFishingAchievementLayer::create(caughtFish))
        m_root->addChild(book);
}

void CFishingScene::showBoostSelectFishLayer(StoreData* item)
{
    if (CFishingBoostSelectFishLayer* const panel = CFishingBoostSelectFishLayer::create(item))
        m_root->addChild(panel);
}

// Opens the kitchen's layer at once if it is complete or the player isn't on the home farm.
// Otherwise the fishing scene is left first, and then the controller takes over. It is static and
// touches no member of the scene.
void CFishingScene::openKitchen(int productId)
{
    KitchenController* const kitchen = controllers()->getKitchenController();
    if (!isOnHomeFarm() || kitchen->isKitchenComplete())
        return GameScene::sharedInstance()->showKitchenLayer(productId, -1, productId > 0, false, nullptr);
    exit();
    kitchen->openKitchen();
}

void CFishingScene::showTip(const std::string& text)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(text.c_str()))
        m_root->addChild(tip);
}

void CFishingScene::showFishingUINode(bool show)
{
    // The panels opened above are children of this root and vanish with it. The view of the cast
    // net is a child of the scene itself and stays.
    m_root->setVisible(show);
}
