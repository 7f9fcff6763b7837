#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Players/Inbox/MessageData.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Label;
class MenuItemSprite;
class Node;
class Object;
class TableView;
}

class AnnoucementLayer;
class SysMessageLayer;

/// The inbox: requests, gifts and wishes, system messages, announcements.
class MessageLayer : public Zentik::CPanel,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate,
                     public engine::TableViewDataSource,
                     public engine::TableViewDelegate,
                     public engine::has_slots
{
public:
    /// What the table shows.
    enum ListType : int
    {
        ListTypeRequests = 0,
        ListTypeGifts = 1
    };

    /// A tab from 0 to 3. Any other number is the first that has something.
    static MessageLayer* create(int tab);
    ~MessageLayer() override;
    /// The open window, or null.
    static MessageLayer* getSavedMessageLayer();

    bool respondToBackBtn() override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    virtual int getAccepteNum() const { return m_accepteNum; }
    virtual void setAccepteNum(int count) { m_accepteNum = count; }
    virtual bool getHasAcceptedGift() const { return m_hasAcceptedGift; }
    virtual void setHasAcceptedGift(bool accepted) { m_hasAcceptedGift = accepted; }
    /// The table only says that there is nothing.
    virtual bool getIsEmpty() const { return m_isEmpty; }
    virtual void setIsEmpty(bool empty) { m_isEmpty = empty; }
    void onEnter() override;
    void onExit() override;

    SysMessageLayer* getSystemMessageLayer() const;
    void setShowInQueue(bool inQueue);
    void switchMainTab(int tab);
    void switchToSysMessageLayer(bool show);
    void switchToAnnoucementLayer(bool show);
    void setUnReadDotNumber(int dotTag, int count);
    void menuCallback(engine::Object* sender);
    void closeHelp(engine::Object* sender);

    void fillUp();
    void reloadMessageDataList(ListType list);
    void resetContentPosition();
    /// The number of rows added.
    int addDataToMessageDataArray(engine::Array* messages, TypeMessage type, int more);
    /// For lists of several kinds.
    int addDataToMessageDataArray2(engine::Array* messages, int more);
    /// Takes an answered message out of the lists and counts of the session. Its row stays.
    void forget(MessageData* message);
    void removeCell(MessageData* message);
    /// Another message stands where the last answered one was: a double tap would answer it unread.
    bool haveRowsJustMoved() const { return m_haveRowsMoved; }
    void getMoreGifts();
    void getMoreWishes();
    void acceptGift(const std::vector<std::string>& requestIds, int giftId);
    static void addReceivedGift(unsigned count);
    void tryAcceptAll();
    void onGiftsNumHandled(int count);
    void onWishesNumHandled(int count);

    /// The reason decides which panel follows. False when a request must be answered first.
    bool tryClose(TypeMessage reason);
    void internalClose();
    void showAlertGotoGiftBox();

    engine::Size getSysMsgTableViewContainerSize();
    engine::Size getAnnTableViewSize();

    // Copies of the layout's templates, null when one is missing

    engine::Node* cloneMessageNormalCellNode();
    engine::Node* cloneFaceBookCellNode();
    engine::Node* cloneEmptyNode();
    engine::Node* cloneSysMsgCell();
    engine::Node* cloneSysMsgPanel();
    engine::Node* cloneSysMsgPanelBg();
    /// The template itself.
    engine::Node* getAnnCellTempNode();

    void onSpecialInviteDone();
    void onGiftReqDone();
    void onGetAllAnnoucementDone();
    void onMoreGiftRequestDone();
    void waitForAnswer();
    bool isWaiting() const { return m_isWaiting; }
    void stopWaiting();
    void onAcceptGiftFinished(bool acceptAll, bool success);

protected:
    using Zentik::CPanel::init;
    bool init(int tab);
    void initMenuItems();

private:
    /// The three things that are fetched when the window opens.
    enum Fetch : unsigned
    {
        FetchInvites = 1,
        FetchGifts = 2,
        FetchAnnouncements = 4,
        FetchAll = 7
    };

    bool loadLayout();
    void connectSignals();
    void fetch();
    void onFetched(Fetch fetched);
    void fillUpWhenOpen();
    int chooseFirstTab() const;
    void showTab(int tab);
    /// Null when the layout lacks it.
    engine::Node* getTabBarPart(int tag) const;
    engine::MenuItemSprite* getItem(int tag) const;
    engine::Node* cloneTemplate(int tag);
    engine::Size getPartSize(int tag);
    void showLoading();
    void hideLoading();
    MessageData* getRow(int index) const;
    void addTitle(int type);
    void addSeeMore(int type, int more);
    void addEmptyRow(TypeMessage type);
    bool hasEmptyRow() const;
    /// Shows on the tabs what waits.
    void countMessages();
    void waitForMore();
    void onRowsRest(float = 0) { m_haveRowsMoved = false; }
    /// How many messages the shown list still has, here and on the server.
    int countRemaining() const;

    static inline MessageLayer* s_savedMessageLayer = nullptr;
    engine::Weak<MessageLayer> m_below; ///< which a link in a message has covered

    int m_accepteNum = 0;
    bool m_hasAcceptedGift = false;
    bool m_isEmpty = false;
    engine::Ref<engine::Array> m_rows; ///< MessageData
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::TableView> m_table; ///< null until everything is fetched
    engine::Weak<SysMessageLayer> m_systemMessages;
    engine::Weak<AnnoucementLayer> m_announcements;
    std::map<int, engine::Weak<engine::Label>> m_counts; ///< by the tag of their dot
    ListType m_list = ListTypeRequests;
    engine::Size m_cellSize;
    TypeMessage m_closeReason = kMessageNone;
    unsigned m_fetched = 0;
    bool m_closesAfterBatch = false;
    bool m_isWaiting = false; ///< for the answer to accepted gifts, under an overlay
    bool m_isInQueue = false;
    bool m_haveRowsMoved = false;
    int m_tab = 0;
    int m_initialTab = 0; ///< -1: the first that has something
    int m_giftCount = 0;  ///< what the server holds, shown or not
    int m_wishCount = 0;
};
