/*
 * Shows system messages in a table that the layer itself feeds and listens to, next to a detail
 * area for the chosen message's text, buttons and rewards. The table asks for cells through the
 * data source methods and reports taps and scrolling through the delegate ones, while raw touches
 * arrive separately through the touch delegate. The choice is kept as message data rather than as
 * a cell, since a row that is out of sight has no cell to point to.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scroll/TableView.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Event;
class ScrollView;
class Touch;
}

class MessageCell;
class MessageData;
class MessageLayer;
struct SysMsgData;

/// The inbox's system messages: a list, and the chosen one with its rewards beside it.
class SysMessageLayer : public engine::Node,
                        public engine::TouchDelegate,
                        public engine::TableViewDataSource,
                        public engine::TableViewDelegate,
                        public engine::has_slots
{
public:
    static SysMessageLayer* create(MessageLayer* window);
    // Declared here and not defined inline, so the references to types that are only
    // forward-declared above can be released where those types are complete.
    ~SysMessageLayer() override;
    using engine::Node::init;
    // The using line above keeps Node's own init callable, since this overload would otherwise
    // hide it.
    bool init(MessageLayer* window);

    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onEnter() override;
    void onExit() override;
    void setVisible(bool visible) override;

    void reloadSystemMessages();
    /// Null shows a hint.
    void showMessageContent(MessageCell* cell);
    bool hasUnReadMessage();
    /// Null while nothing is chosen, and while the chosen row is out of sight.
    MessageCell* getCurrentSelect();
    /// The rewards fly from the point.
    void acceptGifts(const engine::Point& point);
    void removeMsgCell(MessageCell* cell);
    void sysMsgFinished(const std::string& id);
    void onMenuPressed(engine::Object* sender);

    void setAcceptButtonVisible(bool visible);
    void setHelpshiftButtonVisible(bool visible);
    void setRightArrowVisible(bool visible);
    void setLeftArrowVisible(bool visible);
    void setMenuItemVisible(bool visible, int tag);

protected:
    void addTickToIcon(engine::Node* icon);
    void addTickForAllIcons();
    /// The tag of the reward at a point, 0 for none.
    int getTouchedGiftItemId(float x, float y);

private:
    void addTable();
    bool addDetail();
    engine::Node* getDetailPart(int tag) const;
    engine::Node* getButton(int tag) const;
    SysMsgData* getSelectedMessage() const;
    MessageCell* findCell(const MessageData* message) const;
    void select(MessageCell* cell);
    void updateUnreadCount();
    // Takes a pointer where showRewards takes a reference, so a call without a message is
    // possible; showRewards needs a real one.
    void showText(const SysMsgData* message);
    void showRewards(const SysMsgData& message);
    void showAcceptButton(const SysMsgData& message, bool raised);
    void addRewardStrip(const SysMsgData& message);
    void onAccept();
    void takeReward(const std::string& key, int count, const engine::Point& point);

    engine::Weak<MessageLayer> m_window;
    engine::Ref<engine::Array> m_messages; ///< MessageData
    engine::Weak<engine::TableView> m_table;
    engine::Weak<engine::Node> m_detail;
    engine::Point m_acceptPlace; ///< where the layout has the button
    // Owned, so the chosen message stays valid while its row is scrolled away and getCurrentSelect
    // gives null.
    engine::Ref<MessageData> m_selected;
    std::vector<engine::Weak<engine::Node>> m_icons; ///< each with the tag of its reward
    // Starts at 0, which getTouchedGiftItemId gives for no reward, so no reward icon may carry tag
    // 0.
    int m_touchedIcon = 0;
};
