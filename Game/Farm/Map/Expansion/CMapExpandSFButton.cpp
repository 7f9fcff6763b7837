/*
 * Shows a panel with an expand button near a chosen map node and leads either back to the map or
 * on to the CMapExpandSF dialog. onEnter keeps the panel hidden for a moment, then
 * scheduleShowPanel lines it up with the node and opens it. A touch outside the panel or the back
 * key starts the closing sequence, and so does the button, which then opens the dialog if the land
 * and the scripts agree. The layer removes itself when that sequence ends. One handler object
 * serves both layers, so scripts register once.
 */
#include "Game/Farm/Map/Expansion/CMapExpandSFButton.h"

#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/ExpandPanelTags.h"
#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <string_view>

namespace
{
constexpr int buttonPath = 231;
constexpr float moveTime = 0.4f;
}

CMapExpandSFButton* CMapExpandSFButton::create()
{
    return engine::make<CMapExpandSFButton>();
}

// The handler object exists from the start, so the methods here use it without a null check even
// if no script has registered.
CMapExpandSFButton::CMapExpandSFButton() : m_handlers(std::make_shared<ExpandHandlers>()) {}

CMapExpandSFButton::~CMapExpandSFButton()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
}

bool CMapExpandSFButton::init()
{
    if (!Layer::init())
        return false;
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    engine::AnimationManager* animations = nullptr;
    engine::Node* const panel =
        getApp()->getLayoutManager()->loadCCBILayout("ExpandsionSF_4.ccbi", this, &animations, true);
    if (!panel || !animations)
        return false;
    m_animations = animations;
    m_animations->setDelegate(this);
    // A missing or different node only costs the caption; the panel still loads.
    if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(getNodeByTag(panel, buttonPath)))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("task_expansion_expand", font.fontFile, font.size, button, true, true);
    }
    panel->setAnchorPoint({0.5f, 0.5f});
    panel->setPosition(0, 0);
    addChild(panel, 0, ExpandPanelTag::buttonLayout);
    m_panel = panel;
    return true;
}

void CMapExpandSFButton::setDelegate(GameMapExpand* land)
{
    m_land = land;
}

void CMapExpandSFButton::setCenterAreaBase(engine::Node* node)
{
    m_target = node;
}

void CMapExpandSFButton::onEnter()
{
    // A little longer than the 0.4 seconds of moveTime, so that a camera move of that length is
    // over before the panel is placed.
    constexpr float untilCameraStands = 0.5f;
    Layer::onEnter();
    startTouches(this, true);
    m_panel->setVisible(false);
    scheduleOnce({this, &CMapExpandSFButton::scheduleShowPanel}, untilCameraStands);
}

void CMapExpandSFButton::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

// Works out the position only now, because a moving camera changes the node's place on the screen.
// Going through world space brings the node's anchor point into this layer's coordinates. Only x
// is taken; y stays 0 as set in init.
void CMapExpandSFButton::scheduleShowPanel(float)
{
    m_animations->runAnimationsForSequenceNamed("open");
    if (m_target && m_target->isOnStage())
        m_panel->setPositionX(convertToNodeSpace(m_target->convertToWorldSpaceAR({})).x);
    m_panel->setVisible(true);
}

// The ways out

bool CMapExpandSFButton::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

// A touch outside the panel cancels, and scripts hear of it after the closing has begun. The
// blinking stops in either case, even for a touch on the panel.
void CMapExpandSFButton::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_panel && !containsTouchLocation(touch, m_panel.get()))
    {
        respondToBackBtn();
        m_handlers->run(kOnExpandCanceled, {""});
    }
    if (m_land)
        m_land->blinkTile(false);
    executeScriptBlinkTile(false);
}

// Without the unschedule, a back key pressed in the first half second would be followed by the
// panel opening again. The layer is not removed here but when the close sequence reports its end.
bool CMapExpandSFButton::respondToBackBtn()
{
    unschedule({this, &CMapExpandSFButton::scheduleShowPanel});
    m_animations->runAnimationsForSequenceNamed("close");
    if (m_originScale > 0 && m_target)
        sceneMoveToNode(m_target.get(), 0.5f, 0.4f, moveTime, m_originScale);
    // Zero means there is no zoom to restore, so a second call does not move the camera again.
    m_originScale = 0;
    return true;
}

// The open sequence reports here too and is ignored. The extra reference keeps the layer alive
// until the method returns, as its parent may hold the last other one.
void CMapExpandSFButton::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) != "close")
        return;
    const engine::Ref<CMapExpandSFButton> keep(this);
    if (m_panel)
        m_panel->removeFromParent();
    removeFromParent();
}

// The way on

engine::MenuHandler CMapExpandSFButton::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target != this || std::string_view(name) != "onExpandButtonPress")
        return {};
    return {this, &CMapExpandSFButton::onExpandButtonPress};
}

engine::ControlHandler CMapExpandSFButton::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool CMapExpandSFButton::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    return false;
}

// An answer that is missing or not a string becomes an empty title, and showDialog then leaves the
// default one in place.
std::string CMapExpandSFButton::getExpandTitle()
{
    const engine::Ref<engine::Object> answer = m_handlers->ask(kOnGetExpandTitle, {""});
    const auto* const title = dynamic_cast<engine::String*>(answer.get());
    return title ? title->text() : "";
}

void CMapExpandSFButton::executeScriptBlinkTile(bool on)
{
    m_handlers->run(kOnBlinkTile, {on});
}

// The HUD is searched for the tag that showDialog gives the dialog, so a second press cannot open
// another.
void CMapExpandSFButton::onExpandButtonPress(engine::Object*)
{
    const HUDLayer* const hud = hudOnScreen();
    if (!hud || hud->childByTag(ExpandPanelTag::tasks))
        return;
    // Closing starts before the checks, so this panel also goes away when the land or a script
    // refuses.
    m_animations->runAnimationsForSequenceNamed("close");
    if (m_land && !m_land->canExpand())
        return;
    const engine::Ref<engine::Object> answer = m_handlers->ask(kIsTileCanExpand, {""});
    const auto* const isAllowed = dynamic_cast<engine::Boolean*>(answer.get());
    // Only an explicit false from the script blocks the dialog; no answer, or one that is not a
    // boolean, counts as consent.
    if (!isAllowed || isAllowed->getValue())
        showDialog();
}

void CMapExpandSFButton::showDialog()
{
    GameUtil::publishGameMapStateEvent(GameMapState_hideHUD);
    CMapExpandSF* const dialog = CMapExpandSF::create();
    if (!dialog)
        return;

    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    // Must be read before the camera moves below, or the dialog would later return to the enlarged
    // view. A stored origin scale takes precedence over the present zoom.
    const float returnScale = m_originScale > 0 ? m_originScale : camera->getScale();
    const bool isOnWater = controllers()->getSceneManager()->getCurrentMap() == WaterMap;
    // With a maximum scale of 3, the camera goes to 2 on WaterMap and to 1.5 elsewhere.
    if (m_target)
        sceneMoveToNode(m_target.get(), 0.2f, 0.4f, moveTime, camera->maxScale() / (isOnWater ? 1.5f : 2));
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Both sides use the window's width, which makes the area square: a window of 1000 by 500
    // gives 100 by 100 at (200, 250).
    dialog->setUnlockHitArea({0.2f * window.width, 0.5f * window.height, 0.1f * window.width, 0.1f * window.width});
    dialog->setDelegate(m_land.get());
    dialog->setHandlers(m_handlers);
    // Comes after setHandlers, because scripts may decide about the tasks.
    dialog->setupTask();
    dialog->setCenterNode(m_target.get(), returnScale);
    if (const std::string title = getExpandTitle(); !title.empty())
        dialog->setTitle(title);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    hudOnScreen()->addChild(dialog, 0, ExpandPanelTag::tasks);
    // Sent last, so the script receives a dialog that already has its tasks and title and is in
    // the HUD. The string is the class name under which CMapExpandSF is registered for scripts.
    m_handlers->run(kOnGotExpandDialog, {engine::LuaValue(dialog, "CMapExpandSF")});
}

// The constants are the keys a script passes to registerHandler, including those that only the
// dialog uses, such as kOnExpandDialogClosed.
static const auto binding = engine::ScriptClass<CMapExpandSFButton, engine::Layer>("Game", "CMapExpandSFButton")
                                .function("create", &CMapExpandSFButton::create)
                                .method("setCenterAreaBase", &CMapExpandSFButton::setCenterAreaBase)
                                .method("registerHandler", &CMapExpandSFButton::registerHandler)
                                .constant("kOnExpandDialogClosed", kOnExpandDialogClosed)
                                .constant("kIsTileCanExpand", kIsTileCanExpand)
                                .constant("kOnBlinkTile", kOnBlinkTile)
                                .constant("kOnExpand", kOnExpand)
                                .constant("kOnSetupTask", kOnSetupTask)
                                .constant("kOnGetExpandTitle", kOnGetExpandTitle)
                                .constant("kCheckTasksCompleted", kCheckTasksCompleted)
                                .constant("kOnExpandCanceled", kOnExpandCanceled)
                                .constant("kOnTouchEnded", kOnTouchEnded)
                                .constant("kOnShowTipsLayer", kOnShowTipsLayer)
                                .constant("kOnGotExpandDialog", kOnGotExpandDialog);
