#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

class MessageData;
class MessageLayer;
class QMAlertWindow;
struct SysMsgData;

/// One row of the inbox, and what its buttons do.
class MessageCell : public engine::TableViewCell, public QMAlertWindowDelegate, public engine::has_slots
{
public:
    /// Of this window.
    static MessageCell* create(MessageLayer* window, MessageData* message);
    ~MessageCell() override;
    static engine::Size getCCBSize();

    void setSelected(bool selected);
    bool isSelected() const { return m_isSelected; }
    void showCloseWhenAcceptedGift();
    /// Null for other rows.
    SysMsgData* getSystemMessageData() const;
    void getFriendNameList(std::string& names);
    void onMenuPressed(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void onExit() override;

    // What the buttons do. The second button rejects.

    void acceptAndSendBackGift(bool reject);
    void acceptGift(bool reject, bool sendBack);
    void sendBackGift(bool reject);
    void acceptWish(bool reject);
    void acceptNeighborRequest(bool reject);
    void acceptCloseFriendRequest(bool reject);
    void acceptSpecialInvite(bool reject);
    void acceptMineReq(bool reject);
    void acceptGardenReq(bool reject);
    void acceptFamilyInvite(bool reject);
    void _rejectAcceptGift();
    void onAcceptCloseFriend(int result);
    static void acceptGardenRewardSignal(MessageData* message);

protected:
    using engine::TableViewCell::init;
    bool init(MessageLayer* window, MessageData* message);
    void removeCell(float);
    void _setMsgLabelString(const char* text);
    void _removeButtons();

private:
    void build();
    void buildTitle();
    void buildSeeMore();
    void buildEmptyRow();
    void buildAddNeighborDock();
    void buildMessage();
    void buildSystemGift();
    void buildFamilyInvite();
    void buildSystemMessage();
    /// A copy of the window's template for messages, with its buttons. Null without a window.
    engine::Node* addRow();
    engine::Node* getPart(int tag) const;
    /// The node that stands in the avatar's place, which it hides. Null without one.
    engine::Node* replaceAvatar(float scale = 1);
    void addName(const std::string& names);
    void addText(const std::string& text, bool wraps = false);
    void addButtonCaptions(const char* key, int fontSize);
    void addUnreadSign();
    void addSender(SysMsgData& message);
    void setSystemPartVisible(int tag, bool visible);
    void markRead(SysMsgData& message);
    void acceptAll();
    void answer(int buttonTag);
    void showAcceptAll();
    /// Shows how the message was answered and takes the row away in the next frame.
    void finish(const char* resultKey);

    bool m_isSelected = false;
    engine::Ref<MessageData> m_pMessageData;
    engine::Weak<MessageLayer> m_window;
    engine::Weak<engine::Node> m_row;
    bool m_isAnsweringCloseFriend = false; ///< and waits for the server
    bool m_isCloseFriendAccepted = false;
};

/// The names with the number of further senders.
std::string getLocalNameStr(const std::string& names, int more);
