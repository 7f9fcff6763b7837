/*
 * Runs the HUD's drift bottle icon and the panel in which random players lie in bottles. The icon
 * counts down from the controller's last start time and interval, then switches to its prepared
 * look. The panel is driven by its animations: the end of "open" requests players, a signal brings
 * them in, a tap throws a bottle and asks that player, and the end of "close" removes the panel. A
 * bottle's tag is also its player's index in GlobalData's random list, which links drawing and
 * tapping. When the panel goes, it stores the time if a bottle was thrown and has the HUD look at
 * the icon again.
 */
#include "Game/Players/Neighbours/NeighborDriftBottle.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
// Names of the icon's sequences. "stay" plays while the countdown runs and "wait" once players can
// be fetched, so take care not to swap them.
constexpr const char* waiting = "stay";
constexpr const char* ready = "wait";
constexpr float touchedScale = 1.2f;

// Bottles have the menu tags 0 to 4. The close button's tag lies far outside that range, so
// menuCallback() can tell them apart by number alone.
constexpr int mostBottles = 5;
constexpr int closeButton = 101;
constexpr float tilt = -15; ///< degrees: the bottles lie on the beach
constexpr const char* lastFetchKey = "Neighbor_Random_Players_Last_Fetch_Time";
constexpr const char* guideShownKey = "shown_drift_bottle_guide";

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}

// Turns fractions of a node's size into a point inside it: 0.5 and 0.25 of a node of 200 by 80
// give (100, 20). Fractions below 0 or above 1 lie outside the node.
Point partOf(const Node& node, float x, float y)
{
    return {x * node.getContentSize().width, y * node.getContentSize().height};
}
}

// The icon

DriftBottleIconLayer* DriftBottleIconLayer::create(const Point& point)
{
    return engine::make<DriftBottleIconLayer>(point);
}

// Fails when the layout does not load or lacks the icon, which is the child with tag 1 inside
// another child with tag 1. The touch handlers use m_icon without a check and rely on this.
bool DriftBottleIconLayer::init(const Point& point)
{
    getApp()->getTextureManager()->loadTextureSheet("HUDpanelui.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        Layer::init() ? getApp()->getLayoutManager()->loadCCBILayout("HUDpanelui_bottle.ccbi", this, &animations, true)
                      : nullptr;
    const Node* const holder = root ? root->childByTag(1) : nullptr;
    m_icon = holder ? holder->childByTag(1) : nullptr;
    if (!m_icon)
        return false;
    m_panel = root;
    m_animations = animations;
    // The layout may have scaled the icon already. Touches multiply this scale, so 0.5 grows to
    // 0.6 and returns to 0.5 instead of jumping to 1.
    m_iconScale = {m_icon->getScaleX(), m_icon->getScaleY()};
    // With the anchor in use and set to the middle, the given point becomes the centre of the
    // icon.
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(point);
    addChild(root);
    // This first call makes the two labels, so it has to follow the search for m_icon. Its text
    // also fixes where they begin.
    setCountingDown("00:00");
    return true;
}

// Makes the labels on the first call and afterwards just changes their text. Should either label
// be gone, both are made anew.
void DriftBottleIconLayer::setCountingDown(const char* text)
{
    if (m_countdown && m_countdownShadow)
    {
        m_countdown->setString(text);
        m_countdownShadow->setString(text);
        return;
    }
    if (!m_icon)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // Anchored at the left edge, a label keeps its start when digits of different widths follow
    // each other.
    const auto add = [&](const engine::Color3B& color, int z)
    {
        Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
        label->setColor(color);
        label->setAnchorPoint({0, 0.5f});
        m_icon->addChild(label, z);
        return label;
    };
    Label* const label = add(font.color, 100);
    // The black copy has the lower z, so it is drawn beneath the coloured text, and it is moved a
    // little right and down to look like a shadow.
    Label* const shadow = add({0, 0, 0}, 1);
    // Centres the first text: an icon 100 wide and a text 40 wide give 30. Later texts start at
    // the same place, whatever their width.
    const float left = (m_icon->getContentSize().width - label->getContentSize().width) / 2;
    label->setPosition(left, 0);
    shadow->setPosition(left + adjusted(1), -adjusted(1));
    m_countdown = label;
    m_countdownShadow = shadow;
}

void DriftBottleIconLayer::close()
{
    removeFromParent();
}

// Takes the remaining time afresh from the controller and starts the countdown if some is left.
// Call it again when the start time or the interval changes, because tick() does not look at them.
void DriftBottleIconLayer::updateStatus(bool active)
{
    // Stops a countdown that may still run from an earlier call, so that switching off leaves no
    // timer behind.
    unschedule({this, &DriftBottleIconLayer::tick});
    if (!active)
    {
        if (m_animations)
            m_animations->runAnimationsForSequenceNamed(waiting);
        return;
    }
    // With a start at 1000, an interval of 600 and a clock at 1450, 150 seconds remain. Widening
    // the start time first keeps the sum out of int. Zero or less means that the wait is over.
    m_remaining = static_cast<int64_t>(controller()->getDriftBottleLastStartTime()) +
                  controller()->getRandomPlayersFetchInterval() - engine::Clock::seconds();
    setPrepared(m_remaining <= 0);
    if (m_isPrepared)
        return;
    setCountingDown(GameUtil::getCountDownStr(static_cast<int>(m_remaining))->text().c_str());
    schedule({this, &DriftBottleIconLayer::tick}, 1);
}

void DriftBottleIconLayer::tick(float)
{
    // The old value is tested and then lowered. At 2 the text for 1 appears; at 1 the test fails,
    // the value becomes 0 and the icon turns prepared without showing zero.
    if (m_remaining-- > 1)
        return setCountingDown(GameUtil::getCountDownStr(static_cast<int>(m_remaining))->text().c_str());
    unschedule({this, &DriftBottleIconLayer::tick});
    setPrepared(true);
}

// Switches flag, animation and countdown together, so that the time is hidden exactly while the
// icon is prepared.
void DriftBottleIconLayer::setPrepared(bool prepared)
{
    m_isPrepared = prepared;
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(prepared ? ready : waiting);
    for (Label* const label : {m_countdown.get(), m_countdownShadow.get()})
        if (label)
            label->setVisible(!prepared);
}

void DriftBottleIconLayer::onEnter()
{
    Layer::onEnter();
    // Touches are taken from entering the scene until onExit(), which gives them up before the
    // base class leaves.
    startTouches(this, true);
}

void DriftBottleIconLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

// Refusing a touch here keeps its later moves and its end from this layer. An accepted one goes
// through ccTouchMoved() at once, so the icon grows before the finger moves.
bool DriftBottleIconLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (CGuideService::sharedInstance()->isInGuideMode() || !isVisible() || !containsTouchLocation(touch, m_icon.get()))
        return false;
    ccTouchMoved(touch, event);
    return true;
}

void DriftBottleIconLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Checked on each move, so the icon shrinks when the finger slides off and grows again when it
    // returns.
    const float scale = containsTouchLocation(touch, m_icon.get()) ? touchedScale : 1;
    m_icon->setScaleX(scale * m_iconScale.x);
    m_icon->setScaleY(scale * m_iconScale.y);
}

void DriftBottleIconLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    m_icon->setScaleX(m_iconScale.x);
    m_icon->setScaleY(m_iconScale.y);
}

void DriftBottleIconLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}

// The panel

NeighborDriftBottleLayer::NeighborDriftBottleLayer() = default;

NeighborDriftBottleLayer::~NeighborDriftBottleLayer()
{
    // Written once as the panel is destroyed, however many bottles were thrown, and left alone if
    // there were none. The stored time is thus that of the end, not of a throw.
    if (m_hasAdded)
        ServerStoredData::instance()->setIntegerForKey(lastFetchKey, static_cast<int>(engine::Clock::seconds()));
    updateIcon();
}

void NeighborDriftBottleLayer::updateIcon()
{
    // The panel can outlive the farm scene, and then there is no HUD to tell.
    HUDLayer* const hud = GameScene::hasInstance() ? hudOnScreen() : nullptr;
    if (hud)
        hud->showDriftBottleIcon(controller()->canShowDriftBottleIcon());
}

bool NeighborDriftBottleLayer::init()
{
    if (!CPanel::init())
        return false;
    loadTextureSheet("panelui.plist");
    loadTextureSheet("driftbottle.plist");
    engine::AnimationManager* animations = nullptr;
    // Loading calls back into onAssignCCBMemberVariable() and onResolveCCBCCMenuItemSelector().
    // m_nodes is therefore filled only from here on, and initTitle() and the search for the menu
    // must come later.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("driftbottle.ccbi", this, &animations, true);
    if (!root)
        return false;
    m_animations = animations;
    addMask();
    initTitle();
    const Size window = engine::Director::instance()->getWindowSize();
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    if (m_animations)
        m_animations->setDelegate(this);
    // The bottles stay hidden until populatePlayers() has someone to put into them. A layout with
    // fewer than five is accepted.
    if (const auto* const menu = m_nodes.get<engine::Menu>("menu"))
        for (int i = 0; i < mostBottles; ++i)
            if (Node* const bottle = menu->childByTag(i))
                bottle->setVisible(false);
    return initBottles();
}

bool NeighborDriftBottleLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler NeighborDriftBottleLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Other names and targets get an empty handler.
    if (target == this && std::string_view(name) == "menuCallback")
        return {this, &NeighborDriftBottleLayer::menuCallback};
    return {};
}

void NeighborDriftBottleLayer::initTitle()
{
    addCaption(m_nodes.get("titleNode"), Zentik::localized("dritf_bottle_title"),
               CFontManager::shareFontManager()->getButtonFont(14));
    // This is a copy, so the smaller size does not reach other users of the font.
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemDescriptionFont();
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11));
    addCaption(m_nodes.get("subTitleNode"), Zentik::localized("dritf_bottle_sub_title"), font);
}

void NeighborDriftBottleLayer::onEnter()
{
    CPanel::onEnter();
    // Connected before "open" starts, because the end of that sequence sends the request whose
    // answer arrives through this signal.
    getApp()->getEventCenter()->sigRandomPlayersFetched.connect(this, &NeighborDriftBottleLayer::fetchedRandomPlayers);
    playCCBAnim("open");
}

void NeighborDriftBottleLayer::onExit()
{
    CPanel::onExit();
    getApp()->getEventCenter()->sigRandomPlayersFetched.disconnect(this);
    // The animation manager must not report the end of a sequence to a panel that has left the
    // scene.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    unloadTextureSheet("driftbottle.plist");
}

void NeighborDriftBottleLayer::playCCBAnim(const char* name)
{
    if (m_animations && name)
        m_animations->runAnimationsForSequenceNamed(name);
}

// Moves the panel to its next stage. An ended throw, whose name starts with "anim", frees m_thrown
// and so permits the next tap.
void NeighborDriftBottleLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "open")
    {
        // A result above 0 puts up the loading screen, and fetchedRandomPlayers() takes it down.
        if (controller()->fetchRandomPlayers() > 0)
            CLoadingScreen::showFor(*this);
    }
    else if (sequence == "close")
    {
        // close() may drop the last reference held elsewhere. This one keeps the panel alive until
        // the function ends.
        const engine::Ref<NeighborDriftBottleLayer> self(this);
        updateIcon();
        close();
        // The guide follows the first closing. Its flag is kept in the stored data, so later
        // panels skip it.
        if (ServerStoredData::instance()->getBoolForKey(guideShownKey, false))
            return;

        CTaskGuideLayer::show(TaskGuideDriftBottle, 0, 0, 0, 0, 0, 0, "", 1);
        ServerStoredData::instance()->setBoolForKey(guideShownKey, true);
    }
    else if (sequence.starts_with("anim") && !m_thrown.empty())
        m_thrown.pop_front();
}

// The players

void NeighborDriftBottleLayer::fetchedRandomPlayers()
{
    CLoadingScreen::dismiss();
    populatePlayers();
}

// Matches players to bottles by index and may run again with a new list. The count comes from the
// controller, so an index without a bottle in the layout is passed over.
void NeighborDriftBottleLayer::populatePlayers()
{
    const engine::Array* const players = GlobalData::instance()->randomPlayerList.get();
    const auto* const menu = m_nodes.get<engine::Menu>("menu");
    if (!menu)
        return;
    for (int i = 0; i < controller()->getRandomPlayersMaxCount(); ++i)
    {
        Node* const bottle = menu->childByTag(i);
        auto* const player = players ? dynamic_cast<PlayerData*>(players->objectAtIndex(i)) : nullptr;
        if (!bottle)
            continue;
        // A bottle without a player is hidden, so three players leave bottles 0 to 2 in sight.
        bottle->setVisible(player);
        if (player)
            populateOnePlayer(bottle, player);
    }
}

void NeighborDriftBottleLayer::populateOnePlayer(Node* bottle, PlayerData* player)
{
    constexpr int contentTag = 1000;
    // Everything drawn for a player hangs under this one tagged node. Removing it first keeps a
    // second filling from piling up on the old one.
    bottle->removeChildByTag(contentTag);
    Node* const content = Node::create();
    content->setContentSize(bottle->getContentSize());
    bottle->addChild(content, 11, contentTag);

    // The name lies on the sand below its bottle.
    CFontManager& fonts = *CFontManager::shareFontManager();
    Label* const label = makeCaption(player->getName(), fonts.getItemNameFont(12),
                                     {1.2f * bottle->getContentSize().width, adjusted(15)});
    label->setPosition(partOf(*bottle, 0.5f, -0.04f));
    content->addChild(label);

    Node* const avatar = Node::create();
    avatar->setContentSize({adjusted(35), adjusted(35)});
    avatar->setAnchorPoint({0.5f, 0.5f});
    // Places are fractions of the bottle, so they follow its size: on one of 100 by 200 the
    // avatar's centre is at (54, 56).
    avatar->setPosition(partOf(*bottle, 0.54f, 0.28f));
    avatar->setRotation(tilt);
    content->addChild(avatar);
    AvatarUtil::initNeighborAvatar(avatar, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player, false);

    const CFontManager::fontConfig levelFont = fonts.getStatNumberFont(10);
    engine::Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_xp.png");
    star->setScale(0.75f);
    star->setPosition(partOf(*bottle, 0.8f, 0.22f));
    star->setRotation(tilt);
    content->addChild(star);
    Label* const level =
        Label::create(std::to_string(player->getLevel()), levelFont.fontFile, static_cast<float>(levelFont.size));
    level->setColor(levelFont.color);
    // As a child of the star, the number takes over its tilt and its scale of 0.75, and its place
    // is measured in the star's own size.
    level->setPosition(partOf(*star, 0.45f, 0.5f));
    star->addChild(level);
}

void NeighborDriftBottleLayer::menuCallback(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // A sender that is no node gets -1, which matches neither the close button nor a bottle.
    const int tag = item ? item->getTag() : -1;
    if (tag == closeButton)
        playCCBAnim("close");
    else if (tag >= 0 && tag < mostBottles)
        addNeighbour(tag);
}

void NeighborDriftBottleLayer::addNeighbour(int index)
{
    const engine::Array* const players = GlobalData::instance()->randomPlayerList.get();
    auto* const player = players ? dynamic_cast<PlayerData*>(players->objectAtIndex(index)) : nullptr;
    // Besides an index without a player, this turns away taps while a bottle is still flying, so
    // one throw ends before the next begins.
    if (!player || !m_thrown.empty())
        return;
    // Entered before the animation starts and removed in completedAnimationSequenceNamed().
    m_thrown.push_back(index);
    playThrowAnim(index);
    controller()->addRandomPlayer(player);
    CGameMapHelper::showTopTipMessage(Zentik::localized("text_success_sent_drift_bottle"));
    // Tells the destructor to store the time.
    m_hasAdded = true;
    CLuaHelper::executeGlobalFunction("come_back/controller.lua", "onAddNeighbor");
}

void NeighborDriftBottleLayer::playThrowAnim(int index)
{
    // Sequences count from 1 and tags from 0, so bottle 0 plays "anim1" and bottle 4 plays
    // "anim5".
    playCCBAnim(("anim" + std::to_string(index + 1)).c_str());
    const auto* const menu = m_nodes.get<engine::Menu>("menu");
    if (Node* const bottle = menu ? menu->childByTag(index) : nullptr)
        bottle->setVisible(false);
}
