/*
 * Runs the dialog in which a piece of land is unlocked, from loading to removal. init loads three
 * animated layouts, sets a default title and refreshes the task progress; the caller then hands
 * over the land, the script handlers and the node the camera returns to. onEnter connects touches,
 * downloads and animation callbacks, and onExit undoes this and sends the camera back. The close
 * button, the back key and scripts all leave through playRemoveAnimationAndExit, which plays the
 * closing sequences before removeThis reports the outcome to the land and the scripts.
 */
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/ExpandHandlers.h"
#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;
using engine::Point;

namespace
{
constexpr int titleHolder = 12;
constexpr int titleTag = 20171024;
constexpr engine::Color3B brown{153, 51, 0};
constexpr const char* sheets[] = {"ExpandsionSF", "UnlockSF"};
}

CMapExpandSF* CMapExpandSF::create()
{
    return engine::make<CMapExpandSF>();
}

// The leading :: picks the free function; without it the method would call itself without end.
Node* CMapExpandSF::getNodeByTag(Node* root, int tag)
{
    return ::getNodeByTag(root, tag);
}

CMapExpandSF::CMapExpandSF()
    : m_story(&CTaskService::instance()->getCurrExpandBlockStory()), m_openedAt(engine::SteadyClock::milliseconds())
{
}

// A failed init can leave parts empty, hence the null check that onEnter and onExit do without.
// The managers are reference counted and may outlive the dialog, so they must not keep a pointer
// to it.
CMapExpandSF::~CMapExpandSF()
{
    for (const Layout& part : m_parts)
        if (part.animations)
            part.animations->setDelegate(nullptr);
    for (const char* const sheet : {"Guide", "ExpandsionSF", "UnlockSF"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
    // Ends the GameMapState_hideHUD state that CMapExpandSFButton::showDialog publishes before it
    // creates the dialog.
    GameUtil::publishGameMapStateEvent(GameMapState_normal);
}

bool CMapExpandSF::init()
{
    if (!Layer::init())
        return false;
    for (const char* const sheet : sheets)
        getApp()->getTextureManager()->loadTextureSheet((std::string(sheet) + ".plist").c_str());
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    const float corner = screen->adjustedScale(static_cast<float>(screen->getScreenRoundedRectangleOffset()));
    // In a window of 1000 by 500 with a corner of 40, the panel goes to (960, 250), the target to
    // (200, 325) and the hammer to (200, 375).
    if (!loadPart(TaskPanel, {window.width - corner, 0.5f * window.height}) ||
        !loadPart(Target, {0.2f * window.width, 0.65f * window.height}) ||
        !loadPart(Hammer, {0.2f * window.width, 0.75f * window.height}))
        return false;
    m_parts[TaskPanel].root->setAnchorPoint({0.8f, 0.5f});
    Node* const holder = getNodeByTag(m_parts[TaskPanel].root, titleHolder);
    if (!holder)
        return false;
    // The holder only lends its place and size. Hiding it leaves the title visible, because
    // setTitle adds the label to the holder's parent.
    holder->setVisible(false);
    setTitle(Zentik::localized("sf_expension_panel_title"));
    // Progress is refreshed first so that the check below does not judge by an older state. No
    // handlers are set yet, since setHandlers can only follow create.
    CTaskService::instance()->getListener()->updateExpandTaskProgress(*m_story);
    if (checkTasksCompleted(false))
        showGuideAnimation();
    checkIfShowTip(nullptr);
    addToInspector();
    return true;
}

// A part is stored only when both its root and its manager have loaded, so after a successful init
// each entry of m_parts is complete.
bool CMapExpandSF::loadPart(Part part, const Point& position)
{
    // Indexed by Part, so the order must follow the enum: TaskPanel takes _1, Hammer _2 and Target
    // _3.
    constexpr const char* files[PartCount] = {"ExpandsionSF_1.ccbi", "ExpandsionSF_2.ccbi", "ExpandsionSF_3.ccbi"};
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(files[part], this, &animations, true);
    if (!root || !animations)
        return false;
    m_parts[part].root = root;
    m_parts[part].animations = animations;
    root->setPosition(position);
    addChild(root);
    return true;
}

void CMapExpandSF::playPart(Part part, const char* sequence)
{
    if (m_parts[part].animations)
        m_parts[part].animations->runAnimationsForSequenceNamed(sequence);
}

// Can be called again: the earlier label is found by its tag and removed first, as when showDialog
// replaces the default title from init.
void CMapExpandSF::setTitle(const std::string& text)
{
    constexpr int fontSize = 16;
    Node* const holder = getNodeByTag(m_parts[TaskPanel].root, titleHolder);
    if (!holder)
        return;
    CFontManager* const fonts = CFontManager::shareFontManager();
    Node* const board = holder->getParent();
    board->removeChildByTag(titleTag);
    if (engine::Label* const title =
            addCaption(board, text, {fonts->getTabTitleFont(13).fontFile, fonts->getFontSize(fontSize), brown},
                       holder->getPosition(), holder->getContentSize()))
        title->setTag(titleTag);
}

// What it belongs to

void CMapExpandSF::setDelegate(GameMapExpand* land)
{
    m_land = land;
}

void CMapExpandSF::setHandlers(const std::shared_ptr<ExpandHandlers>& handlers)
{
    m_handlers = handlers;
}

bool CMapExpandSF::isScripted() const
{
    return m_handlers && !m_handlers->isEmpty();
}

// The local copy keeps the handlers alive during the run, even if a script's reaction makes the
// dialog drop its own reference.
void CMapExpandSF::runHandler(int key, const engine::LuaValue::List& arguments)
{
    if (const std::shared_ptr<ExpandHandlers> handlers = m_handlers)
        handlers->run(key, arguments);
}

void CMapExpandSF::setCenterNode(Node* node, float scale)
{
    m_centerNode = node;
    m_returnScale = scale;
}

void CMapExpandSF::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CMapExpandSF::internetImageReady);
    for (const Layout& part : m_parts)
        part.animations->setDelegate(this);
}

// Forgets the land and the centre node after their last use, so whatever needs the land must
// happen before the dialog leaves the stage.
void CMapExpandSF::onExit()
{
    constexpr float moveTime = 0.4f;
    if (m_land)
        m_land->blinkTile(false);
    m_land = nullptr;
    // The node may have left the stage while the dialog was open; the camera then stays where it
    // is.
    if (m_centerNode && m_centerNode->isOnStage())
        sceneMoveToNode(m_centerNode.get(), 0.5f, 0.4f, moveTime, m_returnScale);
    m_centerNode = nullptr;
    runHandler(kOnBlinkTile, {false});
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    for (const Layout& part : m_parts)
        part.animations->setDelegate(nullptr);
    removeFromInspector();
    Layer::onExit();
}

// The layouts' buttons

engine::MenuHandler CMapExpandSF::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::pair<std::string_view, engine::MenuHandler> handlers[] = {
        {"onSkipByRc", {this, &CMapExpandSF::onSkipByRc}},
        {"onGoToStore", {this, &CMapExpandSF::onGoToStore}},
        {"onMenuClose", {this, &CMapExpandSF::onMenuClose}},
        {"onMenuQuestion", {this, &CMapExpandSF::onMenuQuestion}}};
    for (const auto& [selector, handler] : handlers)
        if (selector == name)
            return handler;
    return {};
}

engine::ControlHandler CMapExpandSF::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool CMapExpandSF::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}

void CMapExpandSF::setNodeVisible(Node* root, bool visible, int tag)
{
    constexpr float fade = 0.3f;
    Node* const node = getNodeByTag(root, tag);
    if (!node)
        return;
    node->setVisible(visible);
    if (visible)
        node->runAction(engine::FadeIn::create(fade));
}

// Centres the node in its new parent: in one of 80 by 60 it sits at (40, 30). If either is
// missing, nothing is attached.
void CMapExpandSF::addNodeToTag(Node* root, Node* node, int tag)
{
    Node* const parent = getNodeByTag(root, tag);
    if (!parent || !node)
        return;
    const engine::Size& size = parent->getContentSize();
    node->setAnchorPoint({0.5f, 0.5f});
    node->setPosition(size.width / 2, size.height / 2);
    parent->addChild(node);
}

// The way out

void CMapExpandSF::onMenuClose(engine::Object*)
{
    playClick();
    playRemoveAnimationAndExit();
}

bool CMapExpandSF::respondToBackBtn()
{
    playRemoveAnimationAndExit();
    return true;
}

void CMapExpandSF::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index == 0)
        onSkipSubTask();
}

// The first call sets the flag and later ones return at once; otherwise a second click during the
// delay would queue another removal.
void CMapExpandSF::playRemoveAnimationAndExit()
{
    constexpr float duration = 0.3f;
    if (std::exchange(m_isClosing, true))
        return;
    hideGuideAnimation();
    for (const Part part : {TaskPanel, Hammer, Target})
        playPart(part, "close");
    // Removal waits for a fixed delay, as completedAnimationSequenceNamed does nothing in this
    // class. A close sequence longer than 0.3 seconds would be cut short.
    runAction(engine::Sequence::create(
        {engine::Delay::create(duration), engine::CallFunction::create({this, &CMapExpandSF::removeThis})}));
}

// Tells the land first, because onExit clears m_land during the removal. The extra reference keeps
// the dialog alive until the script handler has run. Both are passed true if the land was not
// unlocked and the player did not go elsewhere.
void CMapExpandSF::removeThis()
{
    const engine::Ref<CMapExpandSF> keep(this);
    if (m_land)
        m_land->closeExpandDialogCallBack(!m_isDone);
    removeFromParent();
    runHandler(kOnExpandDialogClosed, {!m_isDone});
}

// Scripts get neither setDelegate nor setHandlers, so those links are made from C++.
static const auto binding = engine::ScriptClass<CMapExpandSF, engine::Layer>("Game", "CMapExpandSF")
                                .function("create", &CMapExpandSF::create)
                                .function("getNodeByTag", &CMapExpandSF::getNodeByTag)
                                .method("setUnlockHitArea", &CMapExpandSF::setUnlockHitArea)
                                .method("getSubTaskIcon", &CMapExpandSF::getSubTaskIcon)
                                .method("playRemoveAnimationAndExit", &CMapExpandSF::playRemoveAnimationAndExit)
                                .method("setTitle", &CMapExpandSF::setTitle)
                                .method("updateDialog", &CMapExpandSF::updateDialog);
