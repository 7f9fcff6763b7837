/*
 * Keeps the inbox table, the counters on its tabs and the session's message lists in step.
 * reloadMessageDataList rebuilds m_rows from the lists in GlobalData, adding titles, see-more rows
 * and an empty row where needed, and the table reads m_rows by index. An answered message leaves
 * in two steps: forget takes it out of the session's lists and counts, then removeCell takes out
 * its row. Fetching more and accepting gifts go through requests, and onMoreGiftRequestDone and
 * onAcceptGiftFinished pick up the results. Reloading and removing rows do nothing until fillUp
 * has made the table.
 */
#include "Game/Players/Inbox/MessageLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageCell.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Players/Inbox/Requests/AcceptAllMessage.h"
#include "Game/Players/Inbox/Requests/GetMoreGiftRequests.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>

using engine::Array;
using engine::Point;
using namespace inbox;

namespace
{
GlobalData& session()
{
    return *GlobalData::instance();
}

CMessageController* controller()
{
    return controllers()->getMessageController();
}

QMGameStateController* server()
{
    return QMGameStateController::instance();
}
}

// The table

void MessageLayer::fillUp()
{
    hideLoading();
    engine::Node* const area = getTabBarPart(TableArea);
    if (!area)
        return;
    // The table must exist before a tab is shown, because reloadMessageDataList returns at once
    // while m_table is null.
    m_table = makeTable(this, this, area->getContentSize());
    area->addChild(m_table);
    countMessages();
    showTab(chooseFirstTab());
}

// A tab that was asked for wins even when it is empty. Otherwise the order of the checks is the
// priority: invitations, then gifts and wishes, then system messages. With nothing in these lists
// it falls back to the requests.
int MessageLayer::chooseFirstTab() const
{
    if (m_initialTab >= 0)
        return m_initialTab;
    if (countInvites())
        return TabRequests;
    if (session().messageReqList->count() + session().messageWishList->count())
        return TabGifts;
    return session().messageSystemList->count() ? TabSystemMessages : TabRequests;
}

engine::Size MessageLayer::cellSizeForTable(engine::TableView*)
{
    // One size serves titles, see-more rows and messages alike.
    return m_cellSize;
}

engine::TableViewCell* MessageLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    return MessageCell::create(this, getRow(static_cast<int>(index)));
}

unsigned MessageLayer::numberOfCellsInTableView(engine::TableView*)
{
    // The table's indices go straight into m_rows, so a change to m_rows must be followed by
    // reloadData.
    return static_cast<unsigned>(m_rows->count());
}

void MessageLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*) {}

MessageData* MessageLayer::getRow(int index) const
{
    return static_cast<MessageData*>(m_rows->objectAtIndex(index));
}

void MessageLayer::resetContentPosition()
{
    if (!m_table)
        return;
    m_table->setContentOffset({0, m_table->getMinContainerOffset().y});
    m_table->setIsLocked(m_isEmpty);
}

void MessageLayer::countMessages()
{
    setUnReadDotNumber(DotSystemMessages, controller()->hasUnReadMessage());
    // The session's numbers replace the window's own, so whatever was handled here must have been
    // written back first, as forget does.
    m_giftCount = session().getGiftReqNum();
    m_wishCount = session().getWishesNum();
    setUnReadDotNumber(DotGifts, m_giftCount + m_wishCount);
    setUnReadDotNumber(DotRequests, countInvites());
}

void MessageLayer::reloadMessageDataList(ListType list)
{
    if (!m_table)
        return;
    // Comes first because the see-more numbers below are worked out from the refreshed gift and
    // wish counts.
    countMessages();
    m_rows->removeAll();
    // Cleared before the new rows are loaded, since resetContentPosition locks scrolling by this
    // flag.
    m_isEmpty = false;
    m_list = list;
    if (list == ListTypeGifts)
    {
        Array* const wishes = session().messageWishList.get();
        // The last argument is what the server holds beyond the loaded messages. With 30 gifts
        // counted and 20 loaded, the see-more row stands for 10.
        const int added = addDataToMessageDataArray(session().messageReqList.get(), kMessageGift,
                                                    m_giftCount - session().getMessageReqCount()) +
                          addDataToMessageDataArray(wishes, kMessageWish, m_wishCount - wishes->count());
        if (!added)
            addEmptyRow(kMessageEmptySendGift);
    }
    else
    {
        const int added = addDataToMessageDataArray2(session().messageNeighbourList.get(), 0) +
                          addDataToMessageDataArray2(session().messageSpecialList.get(), 0) +
                          addDataToMessageDataArray(session().messageFamilyList.get(), kMessageFamilyInvite, 0);
        if (!added)
            addEmptyRow(kMessageEmptyAddNeighbor);
    }
    m_table->reloadData();
    resetContentPosition();
}

void MessageLayer::addTitle(int type)
{
    MessageData* const title = engine::autoreleased(new MessageData(static_cast<TypeMessage>(type)));
    title->setIsTitle(true);
    m_rows->addObject(title);
}

void MessageLayer::addSeeMore(int type, int more)
{
    MessageData* const row = engine::autoreleased(new MessageData(static_cast<TypeMessage>(type)));
    row->setIsSeeMore(true);
    row->setMoreCount(more);
    m_rows->addObject(row);
}

void MessageLayer::addEmptyRow(TypeMessage type)
{
    m_rows->addObject(engine::autoreleased(new MessageData(type)));
}

// Adds one section: a title, the messages, and a see-more row if more is positive. Three messages
// without a title and more = 10 give 1 + 3 + 1 = 5 rows. An empty list with more = 4 still gives a
// title and a see-more row, so 2.
int MessageLayer::addDataToMessageDataArray(Array* messages, TypeMessage type, int more)
{
    const auto* const first = static_cast<MessageData*>(messages->first());
    if (!first && more <= 0)
        return 0;
    const int before = m_rows->count();
    // A list that already begins with a title keeps it. Otherwise the first message decides the
    // title's kind, and type only steps in when there is no message.
    if (!first || !first->getIsTitle())
        addTitle(first ? first->getMessageType() : type);
    for (engine::Object* const message : *messages)
        m_rows->addObject(message);
    if (more > 0)
        addSeeMore(type, more);
    return m_rows->count() - before;
}

// Starts a new title whenever the kind changes from one message to the next, so messages of a kind
// must lie together or their title is repeated. Kinds A, A, B give title, A, A, title, B: 5 rows.
int MessageLayer::addDataToMessageDataArray2(Array* messages, int more)
{
    const int before = m_rows->count();
    constexpr int none = -1000;
    int type = none;
    for (engine::Object* const object : *messages)
    {
        const int next = static_cast<MessageData*>(object)->getMessageType();
        if (next != type)
            addTitle(next);
        type = next;
        m_rows->addObject(object);
    }
    // An empty list leaves type at none, which is negative, so it gets no see-more row.
    if (more > 0 && type >= 0)
        addSeeMore(type, more);
    return m_rows->count() - before;
}

// Answered messages

void MessageLayer::onGiftsNumHandled(int count)
{
    m_giftCount = std::max(0, m_giftCount - count);
    setUnReadDotNumber(DotGifts, m_giftCount + m_wishCount);
}

void MessageLayer::onWishesNumHandled(int count)
{
    m_wishCount = std::max(0, m_wishCount - count);
    setUnReadDotNumber(DotGifts, m_giftCount + m_wishCount);
}

void MessageLayer::forget(MessageData* message)
{
    const auto countDown = [](int count) { return std::max(0, count - 1); };
    // One may stand for the requests of several friends, and some have no id.
    const int requests = std::max(1, static_cast<int>(message->getRequestId().size()));
    // Gifts and wishes are counted by request, invitations by message. A gift with three request
    // ids lowers a gift count of 10 to 7, while an invitation takes off one.
    switch (message->getMessageType())
    {
    case kMessageMineRequest:
    case kMessageGardenMessage:
    case kMessageGift:
    case kMessageSendBack:
        // Lowers m_giftCount, which is then written to the session. In the other order the session
        // would keep the old number and the next countMessages would bring it back.
        onGiftsNumHandled(requests);
        session().messageReqList->removeObject(message);
        session().setGiftReqNum(m_giftCount);
        break;
    case kMessageWish:
        onWishesNumHandled(requests);
        session().messageWishList->removeObject(message);
        session().setWishesNum(m_wishCount);
        break;
    case kMessageNeighborInvite:
    case kMessageCloseFriendInvite:
        session().messageNeighbourList->removeObject(message);
        session().setNeighbourInviteNum(countDown(session().getNeighbourInviteNum()));
        break;
    case kMessageSpecialInvite:
        session().messageSpecialList->removeObject(message);
        session().setSpecialNum(countDown(session().getSpecialNum()));
        break;
    case kMessageFamilyInvite:
        session().messageFamilyList->removeObject(message);
        session().setFamilyInviteNum(countDown(session().getFamilyInviteNum()));
        break;
    default:
        break;
    }
    setUnReadDotNumber(DotRequests, countInvites());
    session().setMessageCount(m_giftCount + m_wishCount + session().getNeighbourInviteNum() +
                              session().getSpecialNum() + session().getFamilyInviteNum());
}

int MessageLayer::countRemaining() const
{
    // Invitations are counted from the session's lists, so an answered one counts until forget has
    // removed it.
    return m_list == ListTypeGifts ? m_giftCount + m_wishCount : countInvites();
}

bool MessageLayer::hasEmptyRow() const
{
    for (engine::Object* const row : *m_rows)
        if (static_cast<MessageData*>(row)->getIsEmpty())
            return true;
    return false;
}

// The message should have left the counts already. If it still counts, countRemaining stays above
// zero and the emptied list gets no empty row.
void MessageLayer::removeCell(MessageData* message)
{
    const int index = m_rows->indexOf(message);
    if (index < 0 || !m_table)
        return;
    constexpr float doubleTap = 0.5f; // seconds
    m_haveRowsMoved = true;
    scheduleOnce({this, &MessageLayer::onRowsRest}, doubleTap);

    // Both neighbours are looked up before anything is removed, as the indices shift afterwards. A
    // title goes together with the last message under it.
    const MessageData* const above = getRow(index - 1);
    const MessageData* const below = getRow(index + 1);
    const bool isLastOfItsKind = above && above->getIsTitle() && (!below || below->getIsTitle() || below->getIsEmpty());
    m_rows->removeAt(index);
    if (isLastOfItsKind)
        m_rows->removeAt(index - 1);

    // The distance from the minimum offset is kept, since that minimum changes with the number of
    // rows. At minimum -600 and offset -450 it is 150. If the minimum becomes -500, the new offset
    // is -350.
    const float scrolled = m_table->getContentOffset().y - m_table->getMinContainerOffset().y;
    m_isEmpty = false;
    m_table->reloadData();
    const float lowest = m_table->getMinContainerOffset().y;
    // std::clamp needs a lower bound that does not exceed the upper one, so the maximum is raised
    // to the minimum if it lies below it.
    const float highest = std::max(lowest, m_table->getMaxContainerOffset().y);
    m_table->setContentOffset({0, std::clamp(lowest + scrolled, lowest, highest)});

    if (countRemaining() > 0 || hasEmptyRow())
        return;
    // A gift list emptied by answering points to the gift box, whereas one that was empty on
    // loading suggests sending a gift.
    addEmptyRow(m_list == ListTypeGifts ? kMessageEmptyGiftBox : kMessageEmptyAddNeighbor);
    m_table->reloadData();
    resetContentPosition();
}

// What the server left out at first

void MessageLayer::getMoreGifts()
{
    waitForMore();
    server()->syncWebService(new GetMoreGiftRequests);
}

void MessageLayer::getMoreWishes()
{
    waitForMore();
    server()->syncWebService(new GetMoreWishes);
}

void MessageLayer::waitForMore()
{
    // The tab menu stays disabled during the fetch. onMoreGiftRequestDone undoes both steps.
    showLoading();
    if (auto* const menu = dynamic_cast<engine::Menu*>(getTabBarPart(TabMenu)))
        GameUtil::disabledMenu(menu);
}

void MessageLayer::onMoreGiftRequestDone()
{
    if (!m_table)
        return;
    hideLoading();
    if (auto* const menu = dynamic_cast<engine::Menu*>(getTabBarPart(TabMenu)))
        GameUtil::enabledMenu(menu);
    switchMainTab(TabGifts);
    // Height and offset must be taken before the reload, which scrolls back to the minimum offset.
    const float height = m_table->getContentSize().height;
    const Point offset = m_table->getContentOffset();
    reloadMessageDataList(ListTypeGifts);
    // Moves the offset down by as much as the content grew, so the same rows stay in view. Growing
    // from 800 to 1100 turns an offset of -200 into -500.
    m_table->setContentOffset({offset.x, offset.y - (m_table->getContentSize().height - height)});
}

// Accepting gifts

void MessageLayer::acceptGift(const std::vector<std::string>& requestIds, int giftId)
{
    // Without batching the request goes out with no overlay. With batching the overlay appears
    // only if the controller's check returns true. The received gifts are counted in either case,
    // before an answer.
    if (!controller()->getWillBatchAndSyncOnAcceptGift())
        controller()->sendAcceptGiftRequests(requestIds, giftId);
    else if (controller()->checkToSendAcceptGiftRequests(requestIds, giftId))
        waitForAnswer();
    addReceivedGift(static_cast<unsigned>(requestIds.size()));
}

void MessageLayer::addReceivedGift(unsigned count)
{
    CLuaHelper::executeGlobalFunction("farmstatus/controller.lua", "addReceiveGift", {static_cast<int>(count)});
}

void MessageLayer::tryAcceptAll()
{
    server()->syncWebService(new AcceptAllMessage);
    waitForAnswer();
}

void MessageLayer::waitForAnswer()
{
    // The exchange returns the old flag, so repeated calls show one loading screen, and
    // stopWaiting dismisses it only if this window had put it up.
    if (!std::exchange(m_isWaiting, true))
        CLoadingScreen::show(false);
}

void MessageLayer::stopWaiting()
{
    if (std::exchange(m_isWaiting, false))
        CLoadingScreen::dismiss();
}

void MessageLayer::onAcceptGiftFinished(bool acceptAll, bool success)
{
    stopWaiting();
    if (!acceptAll)
    {
        // After a failure the gifts wait for the next request; the window needn't.
        if (std::exchange(m_closesAfterBatch, false))
            internalClose();
        return;
    }
    if (!success)
        return;
    // Must run while m_rows still holds the garden messages, as the reload at the end empties it.
    for (engine::Object* const row : *m_rows)
        if (auto* const message = static_cast<MessageData*>(row); message->getMessageType() == kMessageGardenMessage)
            MessageCell::acceptGardenRewardSignal(message);
    // Reads the gift count before it is set to zero below. Wishes are not added to it.
    addReceivedGift(static_cast<unsigned>(session().getGiftReqNum()));
    session().messageReqList->removeAll();
    session().messageWishList->removeAll();
    // Both counts must be zero before the reload, which would otherwise offer a see-more row for
    // messages already accepted.
    session().setWishesNum(0);
    session().setGiftReqNum(0);
    reloadMessageDataList(ListTypeGifts);
}
