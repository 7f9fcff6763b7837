/*
 * Runs the inbox window: it loads the layout, fetches the messages, switches between four tabs and
 * closes again. init connects the signals before fetch sends the requests; each answer sets a bit
 * through onFetched, and the lists are first filled once all have come and the opening animation
 * is over. Rows and panels are clones of hidden templates in the layout. tryClose first sends the
 * batch of accepted gifts, internalClose plays the closing animation, and its end takes the window
 * off the farm or the queue. Windows can lie over each other, linked through m_below.
 */
#include "Game/Players/Inbox/MessageLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Players/Inbox/AnnoucementLayer.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageCell.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Players/Inbox/Requests/GetAllMessageData.h"
#include "Game/Players/Inbox/Requests/GetAnnoucementHistory.h"
#include "Game/Players/Inbox/Requests/GetGiftRequests.h"
#include "Game/Players/Inbox/SysMessageLayer.h"
#include "Game/Players/Inbox/UnreadGlow.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "engine-additions/NodeClone.h"

#include <string_view>

using engine::Node;
using engine::Ref;
using namespace inbox;

namespace
{
// The tab buttons must stay consecutive and in the order of the tabs, as the tab is the tag minus
// ButtonFirstTab: 112 is tab 2.
enum Button : int
{
    ButtonFirstTab = 110,
    ButtonLastTab = 113,
    ButtonClose = 114,
    ButtonHelp = 115
};

constexpr int tabCount = 4;
constexpr int loadingTag = 555;
constexpr int helpMaskTag = 666;

CMessageController* controller()
{
    return controllers()->getMessageController();
}

// Decides whether the last tab exists at all; init and initMenuItems both follow it, so a hidden
// tab isn't opened at the start.
bool hasAnnouncements()
{
    return GlobalData::instance()->getConfigData()->getShowAnnoucementInSysMsg();
}
}

// Building

MessageLayer* MessageLayer::create(int tab)
{
    auto* const window = new MessageLayer;
    return engine::autoreleased(window, window->init(tab));
}

MessageLayer* MessageLayer::getSavedMessageLayer()
{
    return s_savedMessageLayer;
}

MessageLayer::~MessageLayer()
{
    // The rows ask the window until they have gone.
    removeAllChildren();
    unloadTextureSheet("messageBox");
    // Hands the role of the current window back to the one underneath, but only if no newer window
    // has taken that role since.
    if (s_savedMessageLayer == this)
        s_savedMessageLayer = m_below;
}

bool MessageLayer::init(int tab)
{
    if (!CPanel::init() || !loadLayout())
        return false;
    // Done only after the layout has loaded, so a window that fails to load never replaces the
    // current one.
    m_below = std::exchange(s_savedMessageLayer, this);
    // Announcements fall back to the requests tab when they are switched off. A number past the
    // last tab becomes -1, which the std::max below turns into the first tab for the marking.
    m_initialTab = tab == TabAnnouncements && !hasAnnouncements() ? static_cast<int>(TabRequests)
                   : tab > TabAnnouncements                       ? -1 // a link may name any number
                                                                  : tab;
    m_rows = engine::Array::create();
    initMenuItems();
    // Marks the tab button only. The lists themselves appear later, when their data has arrived.
    switchMainTab(std::max(0, m_initialTab));
    for (const int dot : {DotSystemMessages, DotRequests, DotGifts})
        setUnReadDotNumber(dot, 0);
    // The listeners have to stand before fetch, or an early answer would be lost and the window
    // would go on waiting for its bit.
    connectSignals();
    showLoading();
    fetch();
    return true;
}

bool MessageLayer::loadLayout()
{
    loadTextureSheet("messageBox.plist");
    engine::AnimationManager* animations = nullptr;
    // Everything else hangs below the child with tag 0. Without it, or without the animations,
    // init fails and no window is set up.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("messageBox.ccbi", this, &animations, true);
    m_content = root ? root->childByTag(0) : nullptr;
    if (!m_content || !animations)
        return false;

    // The layout moves the panel itself.
    constexpr int ownAnimation = -1;
    setAnimationKind(ownAnimation);
    addMask();
    afterShow();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The root is anchored at its middle and put at the middle of the screen, so it stays centred
    // at any window size.
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    m_animations = animations;
    // The delegate is set before the sequence starts, because fillUpWhenOpen depends on hearing
    // that "open" has ended.
    animations->setDelegate(this);
    animations->runAnimationsForSequenceNamed("open");
    addChild(root);
    setPanel(root);

    // The templates serve as patterns for cloning and would otherwise show up as stray rows, so
    // they are hidden here; cloneTemplate makes its copies visible again.
    m_cellSize = MessageCell::getCCBSize();
    for (const int part : {RowTemplate, SocialRowTemplate, EmptyTemplate, SystemRowTemplate, DetailTemplate})
        if (Node* const node = m_content->childByTag(part))
            node->setVisible(false);
    if (Node* const row = getAnnCellTempNode())
        row->setVisible(false);
    return true;
}

// Gives null when the content, the bar or the part is missing. Callers test the result, so a
// layout may leave out a dot or a title.
Node* MessageLayer::getTabBarPart(int tag) const
{
    const Node* const bar = m_content ? m_content->childByTag(TabBar) : nullptr;
    return bar ? bar->childByTag(tag) : nullptr;
}

engine::MenuItemSprite* MessageLayer::getItem(int tag) const
{
    const Node* const menu = getTabBarPart(TabMenu);
    return menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

void MessageLayer::initMenuItems()
{
    // The title and the button of the last tab are separate nodes and have to be hidden together.
    for (Node* const node : {getTabBarPart(LastTabTitle), static_cast<Node*>(getItem(ButtonLastTab))})
        if (node)
            node->setVisible(hasAnnouncements());
    menuItemSelected(getItem(ButtonClose));
    menuItemSelected(getItem(ButtonHelp));
}

void MessageLayer::connectSignals()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigAllMessageDataDone.connect(this, &MessageLayer::onSpecialInviteDone);
    events->sigGiftRequestsDone.connect(this, &MessageLayer::onGiftReqDone);
    events->sigMoreGiftRequestsDone.connect(this, &MessageLayer::onMoreGiftRequestDone);
    events->sigAnnouncementHistoryDone.connect(this, &MessageLayer::onGetAllAnnoucementDone);
    events->sigAcceptGiftFinished.connect(this, &MessageLayer::onAcceptGiftFinished);
}

void MessageLayer::showLoading()
{
    addChild(Ref<CLoadingScreen>::adopt(new CLoadingScreen).get(), 0, loadingTag);
}

void MessageLayer::hideLoading()
{
    // Finds the loading screen by its tag, so no pointer to it needs to be kept.
    removeChildByTag(loadingTag);
}

// Resets the message count and starts the three fetches that onFetched keeps track of. The
// announcements go through the proxy on their own, the other two as one sync.
void MessageLayer::fetch()
{
    GlobalData::instance()->setMessageCount(0);
    QMGameStateController::instance()->syncWebService({new GetAllMessageData, new GetGiftRequests});
    getApp()->getWebServiceProxy()->send(new GetAnnoucementHistory);
}

void MessageLayer::onSpecialInviteDone()
{
    onFetched(FetchInvites);
}

void MessageLayer::onGiftReqDone()
{
    onFetched(FetchGifts);
}

void MessageLayer::onGetAllAnnoucementDone()
{
    onFetched(FetchAnnouncements);
}

void MessageLayer::onFetched(Fetch fetched)
{
    // Each fetch has its own bit, so the order of the answers doesn't matter and a repeated one
    // does no harm. Once the table exists, an answer just reloads the list on show.
    m_fetched |= fetched;
    // Another window that opens over this one fetches for both.
    m_table ? reloadMessageDataList(m_list) : fillUpWhenOpen();
}

/// The page of the news lies over the whole game, at a place that is known once the window has opened. One that waits
/// in the queue hasn't.
void MessageLayer::fillUpWhenOpen()
{
    // Called both when an answer arrives and when the opening animation ends; whichever comes last
    // finds the conditions met. The check for m_table keeps the window from being filled twice.
    if (m_fetched == FetchAll && !m_table && m_animations->getRunningSequence() != "open")
        fillUp();
}

// On stage

void MessageLayer::onEnter()
{
    CPanel::onEnter();
    CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzU_OnMsgOpened");
}

void MessageLayer::onExit()
{
    // What was accepted is the player's, also when a load or another panel takes the window away.
    if (!willBeClosed() && !m_isWaiting && controller()->getWillBatchAndSyncOnAcceptGift())
        controller()->sendAcceptGiftRequests();
    stopWaiting();
    // The animations must not report to a window that has left the stage; an "open" or "close"
    // ending now would act on it.
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
    // Read after CPanel::onExit, because a row that leaves the stage while its close friend
    // request is open sets this flag in its own onExit. Clearing the flag first makes the refresh
    // happen once.
    CNeighborController* const neighbors = controllers()->getNeighborController();
    if (!neighbors->getNeedUpdate())
        return;
    neighbors->setNeedUpdate(false);
    neighbors->refreshNeighborData();
}

engine::MenuHandler MessageLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The layout names its handler in text, and the spelling with a capital B must match exactly.
    // Any other name or target gets an empty handler.
    if (target == this && std::string_view(name) == "menuCallBack")
        return {this, &MessageLayer::menuCallback};
    return {};
}

engine::ControlHandler MessageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool MessageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}

// Tabs

void MessageLayer::menuCallback(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // Once closing has begun, no button may switch tabs or start a second close.
    if (!item || willBeClosed())
        return;
    playClick();
    const int tag = item->getTag();
    // Tab tags are turned into tab numbers by subtraction: 110 gives 0 and 113 gives 3.
    if (tag >= ButtonFirstTab && tag <= ButtonLastTab)
        showTab(tag - ButtonFirstTab);
    else if (tag == ButtonClose)
        tryClose(kMessageNone);
    else if (tag == ButtonHelp)
    {
        constexpr int aboveRows = 10;
        // The mask lies under the tip and covers the panels. It is a separate child, so closeHelp
        // has to remove it when the tip is closed.
        MaskLayer* const mask = MaskLayer::node();
        mask->coverPanels();
        addChild(mask, 0, helpMaskTag);
        const auto tip = Ref<TipUiUtils>::adopt(new TipUiUtils(Zentik::localized("message_tip_content"), {},
                                                               {this, &MessageLayer::closeHelp}, false, 0, nullptr));
        addChild(tip.get(), aboveRows);
    }
}

void MessageLayer::closeHelp(engine::Object*)
{
    removeChildByTag(helpMaskTag);
}

void MessageLayer::showTab(int tab)
{
    switchMainTab(tab);
    const bool isList = tab == TabRequests || tab == TabGifts;
    // Requests and gifts share one table, which is reloaded with the chosen list. Before the first
    // fill there is no table to show or hide.
    if (m_table)
        m_table->setVisible(isList);
    if (isList)
        reloadMessageDataList(static_cast<ListType>(tab));
    // Both switches are called on every change, so the page that isn't chosen gets hidden as well.
    switchToSysMessageLayer(tab == TabSystemMessages);
    switchToAnnoucementLayer(tab == TabAnnouncements);
}

void MessageLayer::switchMainTab(int tab)
{
    if (Node* const help = getItem(ButtonHelp))
        help->setVisible(tab == TabRequests || tab == TabGifts);
    for (int i = 0; i < tabCount; ++i)
    {
        // Exactly one button is marked for a valid tab, and its title stands at full size while
        // the others shrink to 0.7.
        if (engine::MenuItemSprite* const item = getItem(ButtonFirstTab + i))
            i == tab ? item->selected() : item->unselected();
        if (Node* const title = getTabBarPart(FirstTabTitle + i))
            title->setScale(i == tab ? 1 : 0.7f);
    }
}

void MessageLayer::switchToSysMessageLayer(bool show)
{
    Node* const area = m_content->childByTag(SystemMessagesArea);
    // The page is built the first time it is shown and from then on only shown or hidden. If
    // creation fails the pointer stays null, and the next visit to the tab tries again.
    if (show && area && !m_systemMessages)
    {
        m_systemMessages = SysMessageLayer::create(this);
        if (m_systemMessages)
            area->addChild(m_systemMessages);
    }
    if (m_systemMessages)
        m_systemMessages->setVisible(show);
}

void MessageLayer::switchToAnnoucementLayer(bool show)
{
    Node* const area = m_content->childByTag(AnnouncementsArea);
    // Follows the same pattern as the system messages: hiding a page that was never opened creates
    // nothing.
    if (show && area && !m_announcements)
    {
        m_announcements = AnnoucementLayer::create(this);
        if (m_announcements)
            area->addChild(m_announcements);
    }
    if (m_announcements)
        m_announcements->setVisible(show);
}

SysMessageLayer* MessageLayer::getSystemMessageLayer() const
{
    return m_systemMessages;
}

void MessageLayer::setUnReadDotNumber(int dotTag, int count)
{
    constexpr int most = 99;
    Node* const dot = getTabBarPart(dotTag);
    if (!dot)
        return;
    // A count of 0 or less hides the dot and leaves its label as it was. 1 to 99 are shown as they
    // are; 100 and more become "99+", shrunk to 0.8 to fit.
    dot->setVisible(count > 0);
    if (count < 1)
        return;
    const std::string text = count > most ? std::to_string(most) + "+" : std::to_string(count);
    // One label is kept for each dot tag. The reference is weak since the dot holds the label as
    // its child; if that label has gone, a new one is made here.
    engine::Weak<engine::Label>& label = m_counts[dotTag];
    if (!label)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(9);
        label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
        label->setPosition(dot->getContentSize().width / 2, dot->getContentSize().height / 2);
        dot->addChild(label, 1);
    }
    label->setString(text);
    label->setScale(count > most ? 0.8f : 1);
    addUnreadGlow(dot);
}

// Parts of the layout

Node* MessageLayer::cloneTemplate(int tag)
{
    // Copies a template that was hidden while the layout loaded, so the copy has to be made
    // visible. It is also moved to the origin, since the template's own place in the layout means
    // nothing to its new parent.
    Node* const copy = NodeClone::cloneNodes(m_content->childByTag(tag));
    if (copy)
    {
        copy->setVisible(true);
        copy->setPosition(0, 0);
    }
    return copy;
}

Node* MessageLayer::cloneMessageNormalCellNode()
{
    return cloneTemplate(RowTemplate);
}

Node* MessageLayer::cloneFaceBookCellNode()
{
    return cloneTemplate(SocialRowTemplate);
}

Node* MessageLayer::cloneEmptyNode()
{
    return cloneTemplate(EmptyTemplate);
}

Node* MessageLayer::cloneSysMsgCell()
{
    return cloneTemplate(SystemRowTemplate);
}

Node* MessageLayer::cloneSysMsgPanel()
{
    return cloneTemplate(DetailTemplate);
}

Node* MessageLayer::cloneSysMsgPanelBg()
{
    const Node* const panel = m_content->childByTag(DetailTemplate);
    // The background lies inside the detail template. Unlike the copies from cloneTemplate, this
    // one isn't moved to the origin.
    Node* const copy = NodeClone::cloneNodes(panel ? panel->childByTag(DetailBackground) : nullptr);
    if (copy)
        copy->setVisible(true);
    return copy;
}

// Returns the hidden template itself and not a copy, so changes to it last and show in whatever is
// cloned from it afterwards.
Node* MessageLayer::getAnnCellTempNode()
{
    return m_content->childByTag(AnnouncementTemplate);
}

engine::Size MessageLayer::getPartSize(int tag)
{
    const Node* const part = m_content->childByTag(tag);
    // A part missing from the layout gives an empty size.
    return part ? part->getContentSize() : engine::Size();
}

engine::Size MessageLayer::getSysMsgTableViewContainerSize()
{
    return getPartSize(SystemMessagesArea);
}

engine::Size MessageLayer::getAnnTableViewSize()
{
    return getPartSize(AnnouncementsArea);
}

// Closing

bool MessageLayer::respondToBackBtn()
{
    // The back button takes the same way as the close button, including the wait for accepted
    // gifts. It returns true even if the window stays open for that.
    tryClose(kMessageNone);
    return true;
}

bool MessageLayer::tryClose(TypeMessage reason)
{
    // Kept in a member because the close may come only after the batch has been answered, and
    // internalClose still needs to know which panel to open.
    m_closeReason = reason;
    // A player who insists needn't wait: the gifts are credited without the window, too.
    if (!m_isWaiting && controller()->getWillBatchAndSyncOnAcceptGift() && controller()->sendAcceptGiftRequests())
    {
        // Returns false while the batch is under way and remembers to close afterwards. A second
        // call then finds m_isWaiting set and closes at once; the same happens when there is
        // nothing to send.
        m_closesAfterBatch = true;
        waitForAnswer();
        return false;
    }
    internalClose();
    return true;
}

void MessageLayer::internalClose()
{
    // Several paths lead here, for instance an impatient second press, and the closing steps must
    // run only once.
    if (willBeClosed())
        return;
    // The panel that follows may take this one off the stage at once.
    const Ref<MessageLayer> keep(this);
    m_animations->runAnimationsForSequenceNamed("close");
    // The lists may have changed through answers given in this window, so the one below it is
    // brought up to date before it shows again.
    if (m_below)
        m_below->reloadMessageDataList(m_below->m_list);
    // Asks hasInstance first, since the inbox may close when there is no farm. The count, the
    // suggested panel and the alert all need one.
    GameScene* const farm = GameScene::hasInstance() ? GameScene::sharedInstance() : nullptr;
    HUDLayer* const hud = farm ? farm->getHUDLayer2() : nullptr;
    if (hud)
        hud->updateMessageCount(0);
    onMenuItemClose(nullptr);
    if (m_announcements)
        m_announcements->willClose();
    if (!farm)
        return;
    // A reason comes from an "empty" row whose button suggests another panel, and that panel takes
    // precedence. The hint about the gift box appears only on a plain close after a gift was
    // accepted.
    if (m_closeReason != kMessageNone)
        openSuggestedPanel(m_closeReason);
    else if (m_table && m_hasAcceptedGift)
        showAlertGotoGiftBox();
}

void MessageLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "open")
        return fillUpWhenOpen();
    if (std::string_view(name) != "close")
        return;
    // Only now, with the closing animation played out, is the window taken away. One that was
    // shown through the queue must be popped there; otherwise the farm closes it.
    if (m_isInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        GameScene::sharedInstance()->closeMessageLayer();
}

void MessageLayer::setShowInQueue(bool inQueue)
{
    m_isInQueue = inQueue;
}

/// Only the first time on this device.
void MessageLayer::showAlertGotoGiftBox()
{
    constexpr const char* shownKey = "User_Has_Accept_Gift_ONCE";
    constexpr int aboveButtons = 10;
    HUDLayer* const hud = hudOnScreen();
    // Without a HUD the method ends before the key is set, so the hint isn't used up and can still
    // appear after a later close.
    if (!hud || engine::UserDefaults::instance()->getBool(shownKey))
        return;
    QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("gotogiftbox_alert"), hud,
                                                       Zentik::localized("OK"), Zentik::localized("cancel"));
    hud->addChild(alert, aboveButtons, HUDTag::giftBoxAlert);
    engine::UserDefaults::instance()->setBool(shownKey, true);
    // Written out at once, so the hint doesn't return if the game ends abruptly.
    engine::UserDefaults::instance()->flush();
}
