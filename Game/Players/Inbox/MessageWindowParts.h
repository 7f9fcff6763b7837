#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
class TableView;
class TableViewDataSource;
class TableViewDelegate;
}

enum TypeMessage : int;

/// The parts of the inbox's layout, by their tags, which all its panels share.
namespace inbox
{
enum Tab : int
{
    TabRequests = 0,
    TabGifts = 1,
    TabSystemMessages = 2,
    TabAnnouncements = 3
};

/// Children of the content. Rows and panels are copies of the templates.
enum Part : int
{
    TabBar = 1,
    DetailTemplate = 5,
    RowTemplate = 6,
    SocialRowTemplate = 7,
    EmptyTemplate = 8,
    SystemRowTemplate = 9,
    SystemMessagesArea = 10,
    AnnouncementsArea = 21,
    AnnouncementTemplate = 22
};

/// Children of the tab bar.
enum TabBarPart : int
{
    TabMenu = 11,
    FirstTabTitle = 12,
    LastTabTitle = 15,
    TableArea = 16,
    DotRequests = 18,
    DotGifts = 19,
    DotSystemMessages = 20
};

/// What is sent back as thanks for a gift. It is not thanked for in its turn.
inline constexpr const char* returnGift = "200325";

/// The button in a title row that accepts all gifts.
inline constexpr int acceptAllTag = 9911;

/// Children of a row.
enum RowPart : int
{
    RowAvatar = 1,
    RowName = 2,
    RowText = 3,
    RowTextLabel = 5, ///< a child of the text's area
    RowMenu = 10,
    RowFirstButton = 11,
    RowSecondButton = 12
};

/// Children of a system message's row.
enum SystemRowPart : int
{
    SystemRowBackground = 201,
    SystemRowMenu = 202,
    SystemRowDelete = 203,
    SystemRowAvatar = 204,
    SystemRowName = 205,
    SystemRowTitle = 206,
    SystemRowExpiry = 207,
    SystemRowUnread = 208,
    SystemRowSign = 209
};

/// Children of the panel that shows one system message.
enum DetailPart : int
{
    DetailBackground = 51,
    DetailRewards = 52,
    DetailMenu = 56,
    DetailText = 58,
    DetailLongText = 59 ///< of a message without rewards
};

/// Items of its menu.
enum DetailButton : int
{
    ButtonRight = 55,
    ButtonAccept = 57,
    ButtonSupport = 60,
    ButtonSupportToo = 70,
    ButtonLeft = 80
};

/// Tints the row that the player has chosen.
inline constexpr engine::Color3B chosenRow{254, 250, 201};

/// A vertical list, as all panels of the inbox have one.
engine::TableView* makeTable(engine::TableViewDataSource* source, engine::TableViewDelegate* delegate,
                             const engine::Size& size);

/// Says in a copy of the empty row's template why there is nothing.
void addEmptyText(engine::Node* row, const char* key);
/// The same in the middle of a panel, without a button.
void addNote(engine::Node* panel, engine::Node* row, const char* key, int tag);
/// Opens what the button of an empty row promises.
void openSuggestedPanel(TypeMessage emptyRow);

/// Invitations that wait for an answer.
int countInvites();
}
