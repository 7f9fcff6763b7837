/*
 * Runs the fishing scene that is laid over the farm, from the moment the player enters until the
 * faded scene is removed. enter() prepares the fishing state, hides the farm HUD and adds the
 * scene to the farm; init() builds the sea, the HUD and the layout, and enterFromFarm() fades them
 * in and moves the farm camera. exit() goes the other way: it ends fishing, shows the farm HUD
 * again and starts a fade after which the scene removes itself. One static instance pointer, set
 * in the constructor and cleared in the destructor, keeps a second scene from opening meanwhile.
 * The boost status lives in a file per player, read in init() and written back on destruction.
 */
#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/NotificationCenter.h"
#include "Engine/Files/Files.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"
#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CNetFishingUI.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/TaskProgressData.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Widget/Pieces.h"

#include <cstdlib>
#include <cstring>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int sceneOrder = 10; ///< in the farm scene
constexpr int hudOrder = 10;   ///< these in this scene
constexpr int controlsOrder = 11;
constexpr int promptOrder = 18;
// Above the prompt's 18, so a catch flies over everything else that this code adds to the scene.
constexpr int flyingOrder = 101;
// In seconds, shared by the fade and the camera's way back. It has to stay below the one second
// after which fadeOutToExit() has the scene removed, or both would be cut short.
constexpr float leavingTime = 0.5f;

// Gives a spot inside a node in world coordinates, with part as a fraction of its content size.
// For a node of 100 by 40, {0.5, 0.5} is the local point (50, 20) and the default is the corner
// (0, 0). A null node gives the world origin, which callers can't tell from a real position.
Point placeInWorld(Node* node, const Point& part = {})
{
    const Size size = node ? node->getContentSize() : Size();
    return node ? node->convertToWorldSpace({part.x * size.width, part.y * size.height}) : Point();
}

// The display id is part of the name, so players who share a device keep separate boosts. The
// player data must be there before this is called.
std::string getStatusFile()
{
    return std::string(getApp()->getAppContext()->getCachePath()) + "/" +
           GlobalData::instance()->getPlayerData()->getDisplayId() + "_fishingStatus.dat";
}
}

// Coming and going

void CFishingScene::enter()
{
    // The scene before may still be fading out.
    if (fishingContext().getIsInFishingScene() || ms_pInstance)
        return;
    // Everything up to preFishing() happens before the scene is made, because init() already asks
    // the fishing state about nets, chances and bait.
    engine::cancelTouches();
    CTaskGuideLayer::dismiss();
    fishingContext().reorderFishingHookList();
    fishingContext().reorderFishingRodList();
    fishing().preFishing();
    GameScene& farm = *GameScene::sharedInstance();
    farm.dropAllLayers();
    Node* const farmHud = farm.getHUDLayer();
    if (farmHud)
        farmHud->setVisible(false);
    CFishingScene* const scene = create();
    if (!scene)
    {
        // Takes back preFishing() and the hidden HUD, as no scene will be there to call exit().
        // The farm layers dropped above stay dropped.
        fishing().postFishing();
        if (farmHud)
            farmHud->setVisible(true);
        return;
    }
    farm.addChild(scene, sceneOrder, FishingSceneTagScene);
    scene->enterFromFarm();
}

// Has to run once the scene is a child of the farm, and after init(), since it uses the HUD and
// the children that init() added.
void CFishingScene::enterFromFarm()
{
    constexpr int opaque = 255;
    if (CInfoBarGroup* const counters = m_hud->getInfoBarGroup())
        counters->setVisible(false);
    // The first call makes a child transparent at once, the second brings it to full opacity over
    // one second. The HUD is left out and is there from the start.
    for (engine::Object* const child : *getChildren())
        if (child != m_hud.get())
        {
            FX::setRecursiveShaderOpacity(static_cast<Node*>(child), 0, 0);
            FX::setRecursiveShaderOpacity(static_cast<Node*>(child), 1, opaque);
        }
    // Must be saved before the move below, as moveCameraBack() returns the farm to exactly these
    // values.
    if (const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
    {
        m_cameraPosition = camera->getPosition();
        m_cameraScale = camera->getScale();
    }
    // Without a wharf, or in another kind of scene, the camera stays where it is. Moving it back
    // later then changes nothing.
    const FishingWharf* const wharf = FishingWharf::sharedInstance();
    if (wharf && currentScene() == SceneTypeDefault)
        sceneMoveToNode(wharf->getSprite(), 0.1f, 0.1f, 0.5f, hud::adjusted(0.8f));
}

// Ends the fishing at once but the scene only later: the farm HUD is visible again while this
// scene still fades, and the object lives on for about a second. Code that runs in that second has
// to check m_isLeaving.
void CFishingScene::exit()
{
    if (!fishingContext().getIsInFishingScene())
        return;
    fishing().postFishing();
    GameScene& farm = *GameScene::sharedInstance();
    if (Node* const farmHud = farm.getHUDLayer())
        farmHud->setVisible(true);
    CTaskTableLayer::reloadOnScreen();
    if (HUDLayer* const farmHud = farm.getHUDLayer2())
        farmHud->takeAnimalSounds();
    if (ms_pInstance)
        ms_pInstance->fadeOutToExit();
}

// Ignored while the HUD is hidden or a guide is on screen, so the key can't break off either of
// them.
void CFishingScene::onBackKey()
{
    if (m_hud->isVisible() && !CTaskGuideLayer::instance())
        exit();
}

void CFishingScene::fadeOutToExit()
{
    constexpr float untilItIsGone = 1;
    // Set before anything else, because refresh() and clickedButtonAtIndex() return early on it.
    // Otherwise a refresh during the fade could light up the net again, or an alert could still
    // open a panel.
    m_isLeaving = true;
    closePanels();
    // Whatever held the popup queue back may not get to release it any more. If nothing did, this
    // call does nothing.
    holdPopups(false);
    onRequestUpdateFishPoolSuccessed(); // the answer may come when nobody is here to end the waiting
    moveCameraBack();
    if (m_netView)
    {
        m_netView->exit();
        m_netView->setVisible(false);
    }
    showNetFishingTouchLight(false);
    m_sea->stopFishingAnimation();
    for (engine::Object* const child : *getChildren())
        FX::setRecursiveShaderOpacity(static_cast<Node*>(child), leavingTime, 0);
    // Waits twice as long as the fade and the camera take, 1 second against 0.5, so both are over
    // when the scene goes.
    scheduleOnce({this, &CFishingScene::leaveStage}, untilItIsGone);
}

/// What they offer needs the cast, which has ended.
void CFishingScene::closePanels()
{
    for (engine::Object* const child : *m_root->getChildren())
        if (auto* const panel = dynamic_cast<CBaseLayer*>(child))
            m_root->removeChild(panel);
}

// Position and scale are two separate actions that run side by side with the same duration and
// curve, so the farm slides and zooms as one movement.
void CFishingScene::moveCameraBack()
{
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    const auto run = [camera](engine::IntervalAction* action)
    { camera->runAction(engine::Ease::create(action, engine::Curve::SineIn)); };
    run(engine::MoveTo::create(leavingTime, m_cameraPosition));
    run(engine::ScaleTo::create(leavingTime, m_cameraScale));
}

// Removal can drop the last reference to the scene, so nothing may touch its members after it.
void CFishingScene::leaveStage(float)
{
    stopAllActions();
    removeFromParent();
}

// The flag keeps calls to the queue manager paired: holding twice disables the queue once, and
// releasing without a hold does nothing. Code in this scene should come through here and not call
// the manager directly.
void CFishingScene::holdPopups(bool hold)
{
    if (hold == m_isHoldingPopups)
        return;
    m_isHoldingPopups = hold;
    if (hold)
        controllers()->getNodeQueueManager()->disableCheckNode();
    else
        controllers()->getNodeQueueManager()->enableCheckNode();
}

CFishingScene* CFishingScene::create()
{
    return engine::make<CFishingScene>();
}

// Registered from construction on, before init() has run. Whoever reads the pointer during init()
// gets a scene that is only partly built.
CFishingScene::CFishingScene()
{
    ms_pInstance = this;
}

// m_root is set only once the layout has loaded. A scene that failed before that leaves the stored
// status as it was. The instance pointer is cleared last, and from then on enter() can open a new
// scene.
CFishingScene::~CFishingScene()
{
    fishingContext().setIsInFishingScene(false);
    if (m_root)
        writeStatus();
    if (!m_rodSheet.empty())
        unloadFishingSheet(m_rodSheet);
    ms_pInstance = nullptr;
}

// The last boost

void CFishingScene::readStatus()
{
    // Takes the file over into m_status only if every check passes; otherwise the defaults stay. A
    // missing, unreadable or too short file is simply treated as no status.
    std::string bytes;
    const std::string file = getStatusFile();
    if (!engine::Files::exists(file) || !engine::Files::read(file, bytes) || bytes.size() < sizeof(m_status))
        return;
    // Read into a local copy first, so that a rejected file can't leave m_status half changed.
    // Copying bytes like this needs FishingStatus to stay trivially copyable: a std::string or a
    // pointer in it would not survive.
    FishingStatus status;
    std::memcpy(&status, bytes.data(), sizeof(status));
    // m_status still holds its default format here, which is the one this build writes. The size
    // check catches only files that are too short, so a change in the order or meaning of the
    // fields needs a new format value.
    const bool isWhole = status.format == m_status.format && status.boostBaitCost >= 0 && status.boostChanceCost >= 0;
    // A boost that can be repeated must name a fish that the store data still knows. Without one
    // to repeat, the fish id isn't looked at.
    if (isWhole && (!status.canRepeatBoost || GlobalData::instance()->getStoreData(status.boostFishId)))
        m_status = status;
}

// Stores the struct byte for byte, padding included, which is the form that readStatus() expects.
// The result of the write isn't looked at.
void CFishingScene::writeStatus() const
{
    std::string bytes(sizeof(m_status), '\0');
    std::memcpy(bytes.data(), &m_status, sizeof(m_status));
    engine::Files::replace(getStatusFile(), bytes);
}

// Building

bool CFishingScene::init()
{
    if (!Layer::init())
        return false;
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CFishingScene::onInternetImageReady);
    // The stored mode is asked for only while the state isn't set to nets already, so it can
    // switch nets on but never off. With nothing stored, the rod is used.
    if (!fishing().isNetFishState())
        fishing().setNetFishState(ServerStoredData::instance()->getBoolForKey(netModeKey, false));
    readStatus();
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);

    m_hud = HUDLayer::create();
    CFishingLayer* const sea = CFishingLayer::create();
    if (!m_hud || !sea)
        return false;
    addChild(m_hud.get(), hudOrder);
    sea->setContentSize(getWindow());
    // Anchored in the middle and placed in the middle, the sea covers the window exactly: in a
    // window of 960 by 640 it sits at (480, 320).
    sea->setAnchorPoint({0.5f, 0.5f});
    sea->setPosition(getWindow().width / 2, getWindow().height / 2);
    addChild(sea, 0);
    m_sea = sea;

    // The steps below look up nodes through m_root, the panels and the columns, so they can't be
    // moved above this.
    if (!loadLayout())
        return false;
    startTutorials();
    fishingContext().checkNetFishDayIncrease();
    initBaitCountBar();
    buildChanceRing();
    updateFishChanceIcon();
    placeFishTool();
    addRodImage();
    addHookImage();
    setupButtons();
    setBoostContinueVisible(true);
    updateFishingChanceCountDownLabel();
    setupNetNodes();
    return true;
}

Node* CFishingScene::getChild(std::initializer_list<int> tags) const
{
    return findNode(m_root.get(), tags);
}

// The two columns and the chance panel are required, and without them the scene isn't opened. The
// season panel, the buy button and the chance holder may be missing, and code that uses them has
// to check.
bool CFishingScene::loadLayout()
{
    getApp()->getTextureManager()->loadTextureSheet(fishingFile("fishing.plist"));
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishing.ccbi"), this);
    if (!root)
        return false;
    m_leftPanel = root->childByTag(FishingSceneTagLeftPanel);
    m_rightPanel = root->childByTag(FishingSceneTagRightPanel);
    m_seasonPanel = root->childByTag(FishingSceneTagSeasonPanel);
    m_leftColumn = findNode(m_leftPanel.get(), {FishingSceneTagColumn});
    m_rightColumn = findNode(m_rightPanel.get(), {FishingSceneTagColumn});
    m_chancePanel = findNode(m_rightPanel.get(), {FishingSceneTagChancePanel});
    if (!m_leftColumn || !m_rightColumn || !m_chancePanel)
        return false;
    // The root joins the scene before pinPanels(), which converts window corners into the root's
    // space and so depends on where the root hangs. m_root must be set by then too.
    addChild(root, controlsOrder);
    m_root = root;
    pinPanels();

    // Every menu item in either column reports to the same callback, so a button added to the
    // layout there needs no code here. The cast skips plain pictures and labels.
    for (const Node* const column : {m_leftColumn.get(), m_rightColumn.get()})
        for (engine::Object* const child : *column->getChildren())
            if (auto* const item = dynamic_cast<engine::MenuItem*>(child))
                item->setTarget({this, &CFishingScene::menuCallBack});
    m_buyButton =
        dynamic_cast<MenuItemSprite*>(findNode(m_chancePanel.get(), {FishingSceneTagBuyBox, FishingSceneTagBuyButton}));
    if (m_buyButton)
    {
        menuItemSelected(m_buyButton.get());
        m_buyButton->setTarget({this, &CFishingScene::menuCallBack});
    }
    if (auto* const holder = dynamic_cast<engine::MenuItem*>(
            findNode(m_chancePanel.get(), {FishingSceneTagBuyBox, FishingSceneTagChanceHolder})))
        holder->setTarget({this, &CFishingScene::menuCallBack});
    return true;
}

/// To the edges of whatever screen it is.
void CFishingScene::pinPanels()
{
    // The cast through int drops the fraction, so 12.8 becomes a margin of 12 whole units.
    const auto margin = static_cast<float>(static_cast<int>(
        hud::adjusted(static_cast<float>(getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset()))));
    // The window's corners as the root sees them. If they lie at x = -40 and x = 1000 and the
    // margin is 12, the left panel goes to -28, the right one to 988 and the season panel to 480 -
    // 12 = 468.
    const Point bottomLeft = m_root->convertToNodeSpace({0, 0});
    const Point topRight = m_root->convertToNodeSpace({getWindow().width, getWindow().height});
    m_leftPanel->setPositionX(bottomLeft.x + margin);
    m_rightPanel->setPositionX(topRight.x - margin);
    if (m_seasonPanel)
        m_seasonPanel->setPosition((bottomLeft.x + topRight.x) / 2 - margin, topRight.y);
    // The window's top edge is converted into the right panel's own space, since the chance panel
    // is positioned inside it. Only y is used, so the 0 for x doesn't matter.
    m_chancePanel->setPositionY(m_rightPanel->convertToNodeSpace({0, getWindow().height}).y);
}

void CFishingScene::startTutorials()
{
    CFishingGuideLayer::m_bInNetFishGuide = false; // the last one may have been broken off
    if (CFishingGuideLayer::checkIfNeedShowGuide())
    {
        CFishingGuideLayer::hideBait();
        CTaskGuideLayer::show(TaskGuideFishing, 0, 0, 0, 0, 0, 0, "", 0);
    }
    // Who learns to fish with a rod learns about nets the next time.
    else if (CFishingGuideLayer::checkIfNeedShowNetGuide())
    {
        CFishingGuideLayer::m_bInNetFishGuide = true;
        CTaskGuideLayer::show(TaskGuideNetFishing, 0, 0, 0, 0, 0, 0, "", 0);
    }
}

void CFishingScene::setupButtons()
{
    // Finds a button in the right column by tag and has the HUD give it its icon. The result is
    // null when the tag is missing or belongs to another type, which is why market is checked
    // before it goes to Lua.
    const auto setup = [this](int tag, const char* icon)
    {
        auto* const button = dynamic_cast<MenuItemSprite*>(m_rightColumn->childByTag(tag));
        m_hud->setup(button, icon, false, 0, 0);
        return button;
    };
    setup(FishingSceneTagBook, "fish_button_fishbook.png");
    updateBoostIcon();
    MenuItemSprite* const market = setup(FishingSceneTagFishMarket, "fish_button_fishmarket.png");
    m_hud->setStatusBarVisible(false);
    if (market)
        CLuaHelper::executeGlobalFunction("fish_coin/controller.lua", "FishTradeController_Initialize", "MenuItemImage",
                                          market);
}

void CFishingScene::setupNetNodes()
{
    const bool isUnlocked = fishing().isNetFishingUnlocked();
    // The net view is built only when a net is out, as the second call isn't reached otherwise. An
    // unfinished net then gets the offer to finish quickly, a finished one the light that invites
    // a touch.
    if (fishingContext().isNetFishing() && initNetFishingUI())
    {
        if (!fishingContext().checkIfNetFishingFinished())
            popNetFishingQuickOpFinishTip();
        else
            showNetFishingTouchLight(true);
    }
    updateNetFishingPeriod(false);
    hideNetFishingNotifyTip();
    if (isUnlocked)
        updateModeMarks();
    else
    {
        // Comes after the updates above, so that what belongs to nets ends up hidden while nets
        // are locked. These three hang under the root, the next three in the left panel.
        for (const int tag : {FishingSceneTagSeasonPanel, FishingSceneTagCollectLight, FishingSceneTagNetTip})
            hud::show(getChild({tag}), false);
        for (const int tag : {FishingSceneTagModeSwitch, FishingSceneTagRodMark, FishingSceneTagNetMark})
            hud::show(m_leftPanel->childByTag(tag), false);
    }
    // The barrel and the bait button stand in for each other: exactly one of them is meant to
    // show, depending on whether nets are unlocked.
    hud::show(m_leftColumn->childByTag(FishingSceneTagBaitBarrel), !isUnlocked);
    hud::show(m_leftColumn->childByTag(FishingSceneTagBaitButton), isUnlocked);
}

// On stage

void CFishingScene::onEnter()
{
    // What is connected from here on is undone in onExit(), so a new connection or observer needs
    // its counterpart there. Otherwise a scene that enters again would be registered twice.
    constexpr float untilReady = 0.5f;
    Layer::onEnter();
    // Both go a little right of and above the middle: in a window of 1000 by 600 to (570, 336).
    for (const int tag : {FishingSceneTagQuickFinishTip, FishingSceneTagCollectLight})
        if (Node* const node = getChild({tag}))
            node->setPosition(0.57f * getWindow().width, 0.56f * getWindow().height);
    CQMEventCenter& events = *getApp()->getEventCenter();
    // The cast names the version of updateFishChanceIcon() that takes an int, as the signal sends
    // one.
    events.sigFishingChanceChanged.connect(
        this, static_cast<void (CFishingScene::*)(int)>(&CFishingScene::updateFishChanceIcon));
    events.sigNetFishCountChanged.connect(this, &CFishingScene::onNetFishCountChange);
    events.sigVipLevelUp.connect(this, &CFishingScene::onVipLevelUp);
    fishing().setUIDelegate(this);
    engine::NotificationCenter& notes = *engine::NotificationCenter::instance();
    notes.addObserver({this, &CFishingScene::addHookImage}, "fishingHookSwitchState");
    notes.addObserver({this, &CFishingScene::addRodImage}, "fishingRodSwitchState");
    // Shown only to a player who is in the net guide but still has the rod selected.
    if (CFishingGuideLayer::isInNetFishGuide() && !CFishingGuideLayer::isInFishGuide() && !fishing().isNetFishState())
        showTip(localized("Fishing_tips_prepare"));
    events.sigSubTaskCompleted.connect(this, &CFishingScene::onSubTaskCompleted);
    scheduleOnce({this, &CFishingScene::onTouchReady}, untilReady);
}

void CFishingScene::onExit()
{
    CQMEventCenter& events = *getApp()->getEventCenter();
    events.sigSubTaskCompleted.disconnect(this);
    engine::NotificationCenter& notes = *engine::NotificationCenter::instance();
    notes.removeObserver(this, "fishingRodSwitchState");
    notes.removeObserver(this, "fishingHookSwitchState");
    // Someone else may have become the delegate in the meantime, and must not be removed by a
    // scene that is leaving.
    if (fishing().getUIDelegate() == this)
        fishing().setUIDelegate(nullptr);
    events.sigVipLevelUp.disconnect(this);
    events.sigNetFishCountChanged.disconnect(this);
    events.sigFishingChanceChanged.disconnect(this);
    Layer::onExit();
}

void CFishingScene::refresh()
{
    if (m_isLeaving)
        return;
    MaskLayer::hideBehind(*m_root);
    Node* const light = getChild({FishingSceneTagCollectLight});
    const bool isReady = fishingContext().isNetFishing() && fishingContext().checkIfNetFishingFinished() && m_netView &&
                         m_netView->isVisible(); // not while its catch is on the way
    // Acts only when the state differs from what is shown, so repeated refreshes leave a light
    // that is already right alone.
    if (light && light->isVisible() != isReady)
        showNetFishingTouchLight(isReady);
    updateNetFishingQuickTip();
    updateNetFishingPeriod(false);
}

// Where things are

HUDLayer* CFishingScene::getHUDLayer() const
{
    return m_hud;
}

CFishingLayer* CFishingScene::getFishingLayer() const
{
    return m_sea.get();
}

// Kind 0 is the rod button, 1 the hook button and 2 the bait barrel. Any other number gives null,
// as does a button that the layout lacks. The order of the tags is what the callers' numbers rely
// on.
Node* CFishingScene::getBtn(int kind)
{
    constexpr int tags[] = {FishingSceneTagRodButton, FishingSceneTagHookButton, FishingSceneTagBaitBarrel};
    return kind >= 0 && kind < static_cast<int>(std::size(tags)) ? findNode(m_leftColumn.get(), {tags[kind]}) : nullptr;
}

Point CFishingScene::getRodBtnPos()
{
    return placeInWorld(getBtn(0), {0.5f, 0.5f});
}

Point CFishingScene::getHookBtnPos()
{
    return placeInWorld(getBtn(1), {0.5f, 0.5f});
}

Point CFishingScene::getBaitBarrelPos()
{
    return placeInWorld(getBtn(2), {0.5f, 0.5f});
}

// Gives the origin when the mark isn't in the layout, so a caller can't tell a missing mark from
// one at (0, 0).
Point CFishingScene::getModeSelectIconPos()
{
    Node* const mark = findNode(m_leftPanel.get(), {FishingSceneTagModeSwitch, 2});
    return mark ? mark->convertToWorldSpaceAR({}) : Point();
}

Point CFishingScene::getNetPeriodIconPos()
{
    Node* const icon = findNode(m_seasonPanel.get(), {1});
    return icon ? icon->convertToWorldSpaceAR({}) : Point();
}

Point CFishingScene::getBackHomeBtnPos()
{
    return m_hud->getBackHomeBtnPosition();
}

// Null while no such panel is open, so this also tells whether the rod selection is on screen. The
// hook and bait getters below work the same way.
CFishingRodSelectLayer* CFishingScene::getRodSelectLayer()
{
    return dynamic_cast<CFishingRodSelectLayer*>(getChild({FishingSceneTagRodSelect}));
}

CFishingHookSelectLayer* CFishingScene::getHookSelectLayer()
{
    return dynamic_cast<CFishingHookSelectLayer*>(getChild({FishingSceneTagHookSelect}));
}

CFishingBaitTradeLayer* CFishingScene::getBaitTradeLayer()
{
    return dynamic_cast<CFishingBaitTradeLayer*>(getChild({FishingSceneTagBaitTrade}));
}

// The rectangle spans from the rod button's lower left corner to the hook button's upper right
// one. With corners at (20, 300) and (100, 180) it starts at (20, 180) and is 80 by 120: the
// minimum and the absolute values keep it valid whichever button is higher. If either button is
// missing, it is empty.
engine::Rect CFishingScene::getDisablePullRodArea()
{
    if (!getBtn(0) || !getBtn(1))
        return {};
    const Point corner = placeInWorld(getBtn(0));
    const Point opposite = placeInWorld(getBtn(1), {1, 1});
    return {std::min(corner.x, opposite.x), std::min(corner.y, opposite.y), std::abs(opposite.x - corner.x),
            std::abs(opposite.y - corner.y)};
}

// A catch flies home

void CFishingScene::spriteFlyAction(Sprite* sprite, const Point& from, float scale, bool isFish)
{
    constexpr float nearlyBelow = 25;
    // A copy flies, so the original stays with its owner and can be removed during the flight.
    Sprite* const copy = GameUtil::deepCopyFromSprite(sprite, false);
    if (!copy)
        return;
    const Point start = convertToNodeSpace(from);
    const Point end = convertToNodeSpace(getBackHomeBtnPos());
    // Bends the path: from (800, 300) to (100, 50) the control point is (100, 300), so the catch
    // first moves sideways and then turns down.
    Point control = {end.x, start.y};
    // Almost straight above the button, that control point would give nearly a straight line. It
    // is pushed aside by half the height instead: from (110, 300) to (100, 50) that is 125 to the
    // left, at (-15, 175).
    if (std::abs(start.x - end.x) < nearlyBelow)
    {
        const float aside = std::abs(start.y - end.y) / 2;
        control = {start.x + (start.x > end.x ? -aside : aside), (start.y + end.y) / 2};
    }
    copy->setPosition(start);
    copy->setScale(scale);
    copy->setOpacity(0);
    // The tag carries the kind of catch to onSpriteFlown(): 1 for a fish, 0 for its special
    // reward.
    addChild(copy, flyingOrder, isFish ? 1 : 0);
    // The removal has to come after the callback, which still reads the sprite's tag.
    copy->runAction(engine::Sequence::create(
        {engine::FadeIn::create(0.3f),
         engine::Ease::create(engine::BezierTo::create(1, start, control, end), engine::Curve::Out, 0.6f),
         engine::CallFunction::create({this, &CFishingScene::onSpriteFlown}), engine::RemoveSelf::create()}));
}

void CFishingScene::onSpriteFlown(Node* sprite)
{
    constexpr engine::Color3B white = {255, 255, 255};
    // The cast may have ended while the sprite was in the air. Then there is nothing left to name,
    // and the arrival passes without sound or label.
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast || !cast->getFish())
        return;
    CFishConfig* const fish = cast->getFish()->getConfig();
    const bool isFish = sprite->getTag() == 1;
    // A fish's own config serves as its store item, while a reward is looked up by the id in its
    // text. If that finds nothing, the label is left out, but the sound and the highlight still
    // come.
    const StoreData* const item =
        isFish ? fish : GlobalData::instance()->getStoreData(std::atoi(fish->getSpecialRewardContent().c_str()));
    fishing().playSoundEffect("itemFlyToBarn.mp3");
    if (item)
        QMAnimation::showAnimatedLabel("+1 " + item->getName(), getBackHomeBtnPos() + Point(0, hud::adjusted(30)),
                                       white, this);
    m_hud->backHomeBtnHighLight();
}

// Stories and alerts

void CFishingScene::onSubTaskCompleted(const std::set<TaskProgressData>& progress)
{
    // Tasks can complete in quick succession; while one prompt is open, further ones are dropped
    // and not queued.
    if (childByTag(FishingSceneTagSubTaskPrompt))
        return;
    CTaskService& stories = *CTaskService::instance();
    for (const TaskProgressData& step : progress)
    {
        int steps = 0;
        // A story that is complete has a panel of its own.
        if (!stories.getStory(step.storyId) || stories.getFinishedSubTaskNum(step.storyId, steps) >= steps)
            return;
    }
    QMAlertWindow* const prompt =
        QMAlertWindow::create(localized("Fishing_submission_prompt"), nullptr, localized("OK"), localized("cancel"));
    addChild(prompt, promptOrder, FishingSceneTagSubTaskPrompt);
}

void CFishingScene::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Cleared before the check for leaving, so that any answer ends the busy state, even one that
    // has no other effect.
    m_isBusy = false;
    if (m_isLeaving)
        return;
    const bool isOk = index == AlertButtonOk;
    // Whoever declines what a boosted cast lacks has given the boost up. A net keeps the one that it was cast with.
    if (!isOk && !fishingContext().isNetFishing())
        fishingContext().setIsFishBoosting(false);
    // The tag given to the alert when it was opened decides what the answer means. A new alert
    // needs its own tag and a case here, or its OK does nothing.
    switch (window->getTag())
    {
    case FishingSceneTagBuyChanceAlert:
        if (isOk)
            buyChances(window);
        break;
    case FishingSceneTagBaitLackAlert:
        if (isOk)
            showFishingBaitTradeLayer();
        break;
    case FishingSceneTagTCLackAlert:
        if (isOk)
            GameScene::sharedInstance()->showTradeCurrencyLayer(false);
        break;
    // The rod to promote travels as the alert's user object; if that is missing or something else,
    // the panel is called with null. This is the one alert here where declining has a reply of its
    // own.
    case FishingSceneTagPromoteRodAlert:
        if (isOk)
            showFishingRodSelectLayer(dynamic_cast<CFishingRod*>(window->getUserObject()));
        else
            showTip(localized("Fishing_tips_prepare"));
        break;
    case FishingSceneTagOPLackAlert:
        if (isOk)
            showSupplies("operations");
        break;
    case FishingSceneTagSkipNetAlert:
        if (isOk)
            skipNetTime(window);
        break;
    default:
        break;
    }
}
