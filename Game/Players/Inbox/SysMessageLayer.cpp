/*
 * Shows the system messages as a list on the left and the chosen one's text, rewards and buttons
 * on the right. reloadSystemMessages() copies the rows fit for this farm from the global list into
 * m_messages, and the table's row numbers refer to that copy. Choosing a row goes through
 * select(), which rebuilds the right side by way of showMessageContent(), showText() and
 * showRewards(). Accepting credits the rewards here and lets their icons fly, while a survey runs
 * in a script and reports back through sigSurveyFinished.
 */
#include "Game/Players/Inbox/SysMessageLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageCell.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Label;
using engine::Node;
using engine::Point;
using engine::ScrollView;
using engine::Size;
using Zentik::localized;
using namespace inbox;

namespace
{
constexpr int noMessagesTag = 666;
constexpr int stripTag = 555;
constexpr int aboveAll = 100;
constexpr engine::Color4B indicatorColor{255, 251, 229, 200};
constexpr int tagsPerItem = 100; ///< leaves room for rewards that are no items

CMessageController* controller()
{
    return controllers()->getMessageController();
}

bool isLike(const SysMsgData& message)
{
    return message.type == "sys_neighbor_like";
}

bool isOpenSurvey(const SysMsgData& message)
{
    return message.type == "survey" && !message.isRead;
}

// Packs a reward into one number for a node's tag. Item "1234" gets 123400, which ccTouchEnded()
// divides back to 1234; a reward that is no item has its icon type as the tag.
int getIconTag(const std::string& key)
{
    const IconType type = IconNodeUtil::getIconType(key.c_str());
    return type == IconType_Item ? std::atoi(key.c_str()) * tagsPerItem : static_cast<int>(type);
}

struct Texts
{
    std::string title;
    std::string content;
};

// Without a message this is the prompt to choose one. A gift coin receipt replaces the message's
// own words, and the completion text replaces the content of a survey that has been read. Content
// with a special flag of 1 gets no closing line break, unless it is an answered survey.
Texts getTexts(const SysMsgData* message)
{
    if (!message)
        return {"", localized("system_message_select_msg")};
    if (message->hasGiftCoin)
        return {"", std::string(localized("system_special_msg_receipt")) + "\n"};
    const bool isAnswered = message->type == "survey" && message->isRead;
    const std::string content = isAnswered ? localized("sm_survey_complete_content") : message->content;
    return {message->title + "\n", message->specialFlag == 1 && !isAnswered ? content : content + "\n"};
}

/// The scripts draw the small pictures that a text may hold. They leave the text's lower left corner at the node's.
Node* makeTextNode(const std::string& text, float width)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    Node* const node = Node::create();
    constexpr float endless = 65535;
    // The size is the limit handed to the script, so the height is set far beyond need and
    // replaced by the label's real size afterwards. If the script returns no node, the size
    // becomes zero and the caller still has a node to place.
    node->setContentSize({width, getApp()->getGraphicsContext()->adjustedY(endless)});
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction("common/emotion/QMSLabel.lua", "QMSInput_createLabelWithSizeLimit",
                                      {{node, "Node"}, text, font.fontFile, font.size}, results, 1);
    const auto* const result = results.empty() ? nullptr : results.front().as<engine::LuaValue::Instance>();
    auto* const label = result ? dynamic_cast<Node*>(result->object.get()) : nullptr;
    node->setContentSize(label ? label->getContentSize() : Size());
    if (auto* const colored = dynamic_cast<engine::ColorNode*>(label))
        colored->setColor(font.color);
    // The script may have attached the label already, and a node that has a parent must not be
    // added again.
    if (label && !label->getParent())
        node->addChild(label);
    return node;
}
}

// Building

SysMessageLayer* SysMessageLayer::create(MessageLayer* window)
{
    auto* const panel = new SysMessageLayer;
    return engine::autoreleased(panel, panel->init(window));
}

SysMessageLayer::~SysMessageLayer()
{
    // The rows ask the panel until they have gone.
    removeAllChildren();
}

bool SysMessageLayer::init(MessageLayer* window)
{
    // The order matters. The table asks m_messages for its rows, so the array comes first;
    // reloading needs the table; and showMessageContent() uses m_detail without a check, so it has
    // to wait until addDetail() has succeeded.
    m_window = window;
    m_messages = engine::Array::create();
    if (!window || !Node::init())
        return false;
    setContentSize(window->getSysMsgTableViewContainerSize());
    addTable();
    reloadSystemMessages();
    updateUnreadCount();
    if (!addDetail())
        return false;
    showMessageContent(nullptr);
    return true;
}

void SysMessageLayer::addTable()
{
    m_table = makeTable(this, this, {getContentSize().width / 2, getContentSize().height});
    addChild(m_table);
}

bool SysMessageLayer::addDetail()
{
    m_detail = m_window->cloneSysMsgPanel();
    if (!m_detail)
        return false;
    m_detail->setAnchorPoint({0, 0});
    m_detail->setPosition(getContentSize().width / 2, 0);
    addChild(m_detail);
    for (const int tag : {ButtonRight, ButtonLeft, ButtonSupport, ButtonSupportToo, ButtonAccept})
        if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(getButton(tag)))
        {
            menuItemSelected(button);
            button->setTarget({this, &SysMessageLayer::onMenuPressed});
        }
    // showAcceptButton() moves the button, so its first place is kept here. Working from the
    // current position would raise it further with each message.
    if (const Node* const accept = getButton(ButtonAccept))
        m_acceptPlace = accept->getPosition();
    if (auto* const support = dynamic_cast<engine::MenuItemSprite*>(getButton(ButtonSupportToo)))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("system_message_button_support", font.fontFile, font.size, support, true, false);
    }
    return true;
}

Node* SysMessageLayer::getDetailPart(int tag) const
{
    return m_detail ? m_detail->childByTag(tag) : nullptr;
}

Node* SysMessageLayer::getButton(int tag) const
{
    const Node* const menu = getDetailPart(DetailMenu);
    return menu ? menu->childByTag(tag) : nullptr;
}

void SysMessageLayer::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void SysMessageLayer::onExit()
{
    // A survey may still be open when the panel leaves the stage; its end must not call back into
    // the panel then.
    getApp()->getEventCenter()->sigSurveyFinished.disconnect(this);
    stopTouches(this);
    Node::onExit();
}

void SysMessageLayer::setVisible(bool visible)
{
    Node::setVisible(visible);
    if (m_table)
        m_table->setVisible(visible);
}

// The list

Size SysMessageLayer::cellSizeForTable(engine::TableView*)
{
    return {adjusted(110), adjusted(50)};
}

engine::TableViewCell* SysMessageLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    auto* const message = static_cast<MessageData*>(m_messages->objectAtIndex(static_cast<int>(index)));
    MessageCell* const cell = MessageCell::create(m_window, message);
    // Cells are built anew on demand, so the mark of the chosen row has to be put back each time.
    if (message == m_selected)
        cell->setSelected(true);
    return cell;
}

unsigned SysMessageLayer::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(m_messages->count());
}

void SysMessageLayer::tableCellTouched(engine::TableView*, engine::TableViewCell* cell)
{
    select(dynamic_cast<MessageCell*>(cell));
}

// Records without system data are left out here, and hasUnReadMessage() relies on that when it
// reads isRead without a check. m_selected isn't touched: if its record is no longer listed,
// findCell() returns null for it.
void SysMessageLayer::reloadSystemMessages()
{
    m_messages->removeAll();
    for (engine::Object* const record : *GlobalData::instance()->messageSystemList)
        if (const SysMsgData* const message = static_cast<MessageData*>(record)->getSystemData();
            message && CMessageController::isShownOnThisFarm(*message))
            m_messages->addObject(record);
    m_table->reloadData();
}

bool SysMessageLayer::hasUnReadMessage()
{
    for (engine::Object* const record : *m_messages)
        if (!static_cast<MessageData*>(record)->getSystemData()->isRead)
            return true;
    return false;
}

SysMsgData* SysMessageLayer::getSelectedMessage() const
{
    return m_selected ? m_selected->getSystemData() : nullptr;
}

// Null when the message isn't listed, but also when its row has no cell at the moment because it
// is scrolled out of view. A missing cell therefore doesn't mean a missing message.
MessageCell* SysMessageLayer::findCell(const MessageData* message) const
{
    const int index = message ? m_messages->indexOf(message) : -1;
    return index < 0 ? nullptr : dynamic_cast<MessageCell*>(m_table->cellAtIndex(static_cast<unsigned>(index)));
}

MessageCell* SysMessageLayer::getCurrentSelect()
{
    return findCell(m_selected);
}

// Moves the choice to the given cell, or clears it on null. The former cell is found through
// m_selected, so that has to happen before the field is overwritten. Choosing the same cell again
// keeps its mark and builds the right side afresh, which sysMsgFinished() makes use of.
void SysMessageLayer::select(MessageCell* cell)
{
    if (MessageCell* const former = getCurrentSelect(); former && former != cell)
        former->setSelected(false);
    m_selected =
        cell ? static_cast<MessageData*>(m_messages->objectAtIndex(static_cast<int>(cell->getIndex()))) : nullptr;
    if (cell)
        cell->setSelected(true);
    showMessageContent(cell);
    updateUnreadCount();
}

// The dot follows the controller's answer, not this panel's hasUnReadMessage(), which sees just
// the rows listed here.
void SysMessageLayer::updateUnreadCount()
{
    if (m_window)
        m_window->setUnReadDotNumber(DotSystemMessages, controller()->hasUnReadMessage());
}

void SysMessageLayer::removeMsgCell(MessageCell* cell)
{
    SysMsgData* const message = cell ? cell->getSystemMessageData() : nullptr;
    if (!message)
        return;
    // The controller gets the message while the lists still hold its record. After the removal and
    // the reload the pointer may no longer be valid.
    controller()->requestRemoveSystemGift(message);
    engine::Array* const all = GlobalData::instance()->messageSystemList.get();
    for (engine::Object* const record : *all)
        if (static_cast<MessageData*>(record)->getSystemData() == message)
            all->removeObject(record);
    // Cleared before the reload, so that neither a new cell nor select() compares with the removed
    // record.
    m_selected = nullptr;
    reloadSystemMessages();
    // The topmost on the screen, for the list may be scrolled.
    MessageCell* next = nullptr;
    for (int i = 0; i < m_messages->count() && !next; ++i)
        next = findCell(static_cast<MessageData*>(m_messages->objectAtIndex(i)));
    select(next);
}

// The chosen message

void SysMessageLayer::showMessageContent(MessageCell* cell)
{
    // Whatever the former message left goes first. The icon list is emptied together with the
    // strip, or ticks and touches would still be tried on icons that are no longer shown.
    removeChildByTag(noMessagesTag);
    for (const int tag : {DetailText, DetailLongText})
        if (Node* const area = getDetailPart(tag))
            area->removeAllChildren();
    if (Node* const rewards = getDetailPart(DetailRewards))
        rewards->removeChildByTag(stripTag);
    m_icons.clear();
    m_detail->setVisible(m_messages->count() > 0);
    if (!m_messages->count())
        return addNote(this, m_window ? m_window->cloneEmptyNode() : nullptr, "system_message_no_msg", noMessagesTag);

    const SysMsgData* const message = cell ? cell->getSystemMessageData() : nullptr;
    showText(message);
    // Hidden by default. showRewards() turns on just what this message needs, so it has to run
    // after all of these.
    for (const int tag : {DetailRewards, DetailMenu})
        if (Node* const area = getDetailPart(tag))
            area->setVisible(false);
    setAcceptButtonVisible(false);
    setHelpshiftButtonVisible(false);
    setRightArrowVisible(false);
    setLeftArrowVisible(false);
    if (message)
        showRewards(*message);
}

void SysMessageLayer::showText(const SysMsgData* message)
{
    // A message of type normal uses the area for long texts, except when it is shown as a gift
    // coin receipt.
    const bool isLong = message && !message->hasGiftCoin && message->type == "normal";
    Node* const area = getDetailPart(isLong ? DetailLongText : DetailText);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    const auto [titleText, contentText] = getTexts(message);
    Node* const content = makeTextNode(contentText, size.width);
    Label* title = nullptr;
    if (!titleText.empty())
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
        title = Label::create(titleText, font.fontFile, static_cast<float>(font.size + 2), {size.width, 0});
        title->setColor(font.color);
        title->setAnchorPoint({0, 1});
    }
    // In an area 200 high, a title of 30 and a text of 250 make 280 and need a scroll view; with a
    // text of 170 they just fit.
    const float titleHeight = title ? title->getContentSize().height : 0;
    const float height = titleHeight + content->getContentSize().height;
    if (height > size.height)
    {
        ScrollView* const view = ScrollView::create(size);
        view->setDirection(engine::ScrollDirection::Vertical);
        view->setContentSize({size.width, height});
        view->setupIndicators(true, indicatorColor);
        // The y axis points up: the text stands at the bottom of the view's content, and the
        // title's upper edge lies at the full height.
        content->setPosition(0, 0);
        if (title)
            title->setPosition(0, height);
        area->addChild(view);
        view->addChild(content);
        if (title)
            view->addChild(title);
        // The lowest offset shows the beginning: for 280 in a view of 200 it is -80. At offset 0
        // the player would see the end of the text.
        view->setContentOffsetInDuration(view->getMinContainerOffset(), 1);
        return;
    }
    // Placed by its upper edge. In an area 200 high with a title of 30 the text hangs from 170;
    // without a title it is centred and hangs from 186.
    content->setAnchorPoint({title ? 0 : 0.5f, 1});
    content->setPosition(title ? 0 : size.width / 2, title ? size.height - titleHeight : 0.93f * size.height);
    area->addChild(content);
    if (!title)
        return;
    title->setPosition(0, size.height);
    area->addChild(title);
}

// Support messages get just the help buttons, and those only while the special flag is 0. Likes
// and unread surveys get the accept button without a strip. The other kinds that can bring
// something need items to show anything at all; once isGet is set their button stays away, while
// the strip remains with ticks on it.
void SysMessageLayer::showRewards(const SysMsgData& message)
{
    Node* const rewards = getDetailPart(DetailRewards);
    Node* const menu = getDetailPart(DetailMenu);
    if (!rewards || !menu)
        return;
    if (message.type == "support")
    {
        menu->setVisible(true);
        setHelpshiftButtonVisible(message.specialFlag == 0);
        return;
    }
    const bool canBring = message.type == "gift" || message.type == "buddy_gift" || message.type == "survey" ||
                          isLike(message) || message.specialFlag;
    if (!canBring)
        return;
    const bool isAlone = isLike(message) || isOpenSurvey(message);
    if (!isAlone && message.items.empty())
        return;
    rewards->setVisible(!isAlone);
    menu->setVisible(true);
    if (isAlone || !message.isGet)
        showAcceptButton(message, isAlone);
    if (!isAlone)
        addRewardStrip(message);
}

/// Without rewards beside it, it stands a little higher.
void SysMessageLayer::showAcceptButton(const SysMsgData& message, bool raised)
{
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(getButton(ButtonAccept));
    if (!button)
        return;
    // onAccept() makes the same two tests in the same order, so caption and action have to be
    // changed together.
    const char* const caption = isLike(message)         ? "sys_visit"
                                : isOpenSurvey(message) ? "sm_survey_button"
                                                        : "system_message_button_gift";
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
    // Counted from the stored place: a button 50 high is raised by 30.
    button->setPosition(m_acceptPlace.x, m_acceptPlace.y + (raised ? 0.6f * button->getContentSize().height : 0));
    setAcceptButtonVisible(true);
}

void SysMessageLayer::addRewardStrip(const SysMsgData& message)
{
    constexpr int iconsWithoutArrows = 4;
    const float side = adjusted(20);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    Node* const strip = Node::create();
    float x = 0;
    // Each reward takes its icon, its label and a gap. With a side of 20, a label 12 wide and a
    // gap of 3, the next one starts 22 + 12 + 3 = 37 further right.
    for (const auto& [key, count] : message.items)
    {
        IconNode* const icon = IconNode::create({side, side});
        const IconType type = IconNodeUtil::getIconType(key.c_str());
        icon->setIcon(type, type == IconType_Item ? std::atoi(key.c_str()) : 0);
        icon->setAnchorPoint({0, 0});
        icon->setPosition(x, 0);
        strip->addChild(icon, 0, getIconTag(key));
        m_icons.emplace_back(icon);

        Label* const label = Label::create("x" + std::to_string(count), font.fontFile, static_cast<float>(font.size));
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(x + 1.1f * side, 0.7f * label->getContentSize().height);
        strip->addChild(label);
        x += 1.1f * side + label->getContentSize().width + adjusted(3);
    }
    if (message.isGet)
        addTickForAllIcons();

    Node* const area = getDetailPart(DetailRewards);
    strip->setContentSize({x, side});
    Node* shown = strip;
    // Up to four rewards hang in the area as a plain node, five or more inside a scroll view. Both
    // carry stripTag, so that clearing finds either of them.
    if (message.items.size() > iconsWithoutArrows)
    {
        ScrollView* const view = ScrollView::create({adjusted(46) * iconsWithoutArrows, side});
        view->setDirection(engine::ScrollDirection::Horizontal);
        view->setContentSize(strip->getContentSize());
        view->addChild(strip);
        view->setDelegate(this);
        shown = view;
        // The view starts at its left end, so only the right arrow is of use until
        // scrollViewDidScroll() takes over.
        setRightArrowVisible(true);
    }
    shown->setPosition(0, adjusted(33));
    area->addChild(shown, 0, stripTag);
}

void SysMessageLayer::addTickToIcon(Node* icon)
{
    constexpr int abovePicture = 10;
    engine::Sprite* const tick = makeSprite("icon_select.png");
    tick->setPosition(0.5f * icon->getContentSize().width, 0.3f * icon->getContentSize().height);
    tick->setScale(0.6f);
    icon->addChild(tick, abovePicture);
}

void SysMessageLayer::addTickForAllIcons()
{
    for (const auto& icon : m_icons)
        if (icon)
            addTickToIcon(icon);
}

// Buttons

void SysMessageLayer::setMenuItemVisible(bool visible, int tag)
{
    if (Node* const button = getButton(tag))
        button->setVisible(visible);
}

void SysMessageLayer::setAcceptButtonVisible(bool visible)
{
    setMenuItemVisible(visible, ButtonAccept);
}

void SysMessageLayer::setHelpshiftButtonVisible(bool visible)
{
    setMenuItemVisible(visible, ButtonSupport);
    setMenuItemVisible(visible, ButtonSupportToo);
}

void SysMessageLayer::setRightArrowVisible(bool visible)
{
    setMenuItemVisible(visible, ButtonRight);
}

void SysMessageLayer::setLeftArrowVisible(bool visible)
{
    setMenuItemVisible(visible, ButtonLeft);
}

// Offset 0 is the left end and the minimum is the right one. With a view 184 wide and a strip of
// 230 the range runs from 0 to -46: at -20 both arrows show, at either end just the one that leads
// back.
void SysMessageLayer::scrollViewDidScroll(ScrollView* view)
{
    const Node* const area = getDetailPart(DetailRewards);
    if (!area || view != area->childByTag(stripTag))
        return;
    const float x = view->getContentOffset().x;
    setLeftArrowVisible(x < 0);
    setRightArrowVisible(x > view->getMinContainerOffset().x);
}

void SysMessageLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!button || !button->isVisible())
        return;
    const Node* const area = getDetailPart(DetailRewards);
    // Null for a short strip, which is a plain node; the arrows then do nothing.
    auto* const strip = area ? dynamic_cast<ScrollView*>(area->childByTag(stripTag)) : nullptr;
    constexpr float seconds = 0.5f;
    switch (button->getTag())
    {
    case ButtonAccept:
        return onAccept();
    case ButtonRight:
        if (strip)
            strip->setContentOffsetInDuration({strip->getMinContainerOffset().x, 0}, seconds);
        return;
    case ButtonLeft:
        if (strip)
            strip->setContentOffsetInDuration({0, 0}, seconds);
        return;
    case ButtonSupport:
    case ButtonSupportToo:
        // The game's own support settings step in when the help layer reports that it wasn't
        // shown.
        if (!NewSettingLayer::showHelpShiftLayer())
            GameScene::sharedInstance()->showSettingSupportLayer(false);
        return;
    default:
        return;
    }
}

void SysMessageLayer::onAccept()
{
    const SysMsgData* const message = getSelectedMessage();
    if (message && isLike(*message))
        return GameUtil::visitNeighbor(message->fromUid.c_str(),
                                       controllers()->getNeighborController()->getIslandFarmFirst());
    if (message && isOpenSurvey(*message))
    {
        auto& finished = getApp()->getEventCenter()->sigSurveyFinished;
        // Pressing the button again must not leave two connections, or sysMsgFinished() would run
        // twice for one survey.
        finished.disconnect(this);
        finished.connect(this, &SysMessageLayer::sysMsgFinished);
        CLuaHelper::executeGlobalFunction("mail_box/controller.lua", "MailBoxController_showSurvey",
                                          {message->id, message->titleLocalKey, message->surveyQuiz});
        return;
    }
    const Node* const button = getButton(ButtonAccept);
    // A position is relative to the parent, so the parent converts it. The rewards start flying
    // from this point in world coordinates.
    acceptGifts(button->getParent()->convertToWorldSpace(button->getPosition()));
    setAcceptButtonVisible(false);
    addTickForAllIcons();
}

void SysMessageLayer::acceptGifts(const Point& point)
{
    SysMsgData* const message = getSelectedMessage();
    if (!message)
        return;
    getApp()->getAudioService()->playEffect("collectRewardfromBoard.mp3");
    // When the controller returns false, nothing is credited and the row doesn't get its close
    // button.
    if (message->items.empty() || !controller()->requestGetSystemGift(message))
        return;
    for (const auto& [key, count] : message->items)
        takeReward(key, count, point);
    if (MessageCell* const cell = getCurrentSelect())
        cell->showCloseWhenAcceptedGift();
}

void SysMessageLayer::takeReward(const std::string& key, int count, const Point& point)
{
    enum Target
    {
        OperationPoints = 0,
        GiftBox = 3
    };
    // Credited before the picture is looked for, so a reward without one still counts and merely
    // doesn't fly.
    CMessageController::creditSystemGift(key, count);
    const IconType type = IconNodeUtil::getIconType(key.c_str());
    engine::Sprite* const icon = type == IconType_Item ? IconNodeUtil::createItemSprite(std::atoi(key.c_str()), true)
                                                       : IconNodeUtil::createIconSprite(type);
    if (!icon)
        return;
    // Scatters the starting points so that several rewards don't lie on one spot. If adjusted(60)
    // is 60, each starts up to 30 away in either direction.
    const float reach = adjusted(60) / 2;
    const Point start(point.x + engine::Random::between(-reach, reach),
                      point.y + engine::Random::between(-reach, reach));
    FlyExplosion* const explosion = FlyExplosion::create(start);
    explosion->fly(icon, type == IconType_Item ? GiftBox : OperationPoints);
    explosion->setupStar();
}

// Reacts to the id, since the player may have chosen another message meanwhile. If it is still the
// chosen one, selecting it again rebuilds the right side, where a survey marked as read shows its
// completion text.
void SysMessageLayer::sysMsgFinished(const std::string& id)
{
    if (const SysMsgData* const message = getSelectedMessage(); message && message->id == id)
        select(getCurrentSelect());
    updateUnreadCount();
}

// A tap on a reward tells what it is

int SysMessageLayer::getTouchedGiftItemId(float x, float y)
{
    Node* const area = getDetailPart(DetailRewards);
    // Returns an icon's tag, not the bare item id: item 1234 gives 123400, and 0 means no reward.
    // The area is tested first because icons scrolled out of it still have a place on the screen.
    if (!isVisible() || !area || !area->isVisible() || !containsTouchLocation({x, y}, area))
        return 0;
    for (const auto& icon : m_icons)
        if (icon && containsTouchLocation({x, y}, icon))
            return icon->getTag();
    return 0;
}

// Claims the touch only when it begins on a reward; any other is left to the rest of the screen.
bool SysMessageLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchedIcon = getTouchedGiftItemId(touch->getLocation().x, touch->getLocation().y);
    return m_touchedIcon > 0;
}

// Any movement cancels the tap, so dragging the strip opens no tip.
void SysMessageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchedIcon = 0;
}

void SysMessageLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger has to lift from the same kind of reward on which it came down. The exchange also
    // forgets that reward, so a touch leads to one tip at most.
    const int tag = getTouchedGiftItemId(touch->getLocation().x, touch->getLocation().y);
    if (!tag || tag != std::exchange(m_touchedIcon, 0))
        return;
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(tag / tagsPerItem, nullptr, nullptr, 3);
    if (!tip)
        return;
    tip->setPosition(m_detail->convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    m_detail->addChild(tip, aboveAll);
}
