/*
 * Defines the construction, life cycle and table callbacks of the friend chooser, while its edit
 * box, selection and sending methods are in SelectFriendLayerSending.cpp. The constructor is the
 * place where the options reach the members. The table asks for the number of cells, their size
 * and the cells themselves through the overrides here.
 */
#include "Game/sendGiftLayers/SelectFriendLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/PlayerData.h"

// A null giftId becomes an empty text, because a std::string mustn't be built from a null pointer.
// The player isn't stored: the parameter has no name and no member takes it.
SelectFriendLayer::SelectFriendLayer(fromType from, const char* giftId, int closeFriendLevelRequire, int relationExpAdd,
                                     int closeHandler, PlayerData*)
    : m_from(from), m_giftId(giftId ? giftId : ""), m_closeFriendLevelRequire(closeFriendLevelRequire),
      m_relationExpAdd(relationExpAdd), m_closeHandler(closeHandler)
{
    NOT_BUILT_YET;
}

// Returns null without calling the constructor, so callers have to check the result.
SelectFriendLayer* SelectFriendLayer::create(fromType, const char*, int, int, int, PlayerData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Scene* SelectFriendLayer::scene(fromType, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SelectFriendLayer::~SelectFriendLayer() = default;

bool SelectFriendLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

bool SelectFriendLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void SelectFriendLayer::onEnter()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::onExit()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

engine::Size SelectFriendLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

engine::TableViewCell* SelectFriendLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// With a count of 0 a table has no row to ask for, which fits the null that tableCellAtIndex()
// returns.
unsigned int SelectFriendLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void SelectFriendLayer::closeLayer()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::onGiftHistoryIdsReceived()
{
    NOT_BUILT_YET;
}

int SelectFriendLayer::initFriendsData()
{
    NOT_BUILT_YET;
    return 0;
}

int SelectFriendLayer::getUnselectedFriendsNum()
{
    NOT_BUILT_YET;
    return 0;
}

void SelectFriendLayer::updateUnSelectCell()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::checkAndSetButtonsStates()
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::NumAnimationSet(int, int)
{
    NOT_BUILT_YET;
}

void SelectFriendLayer::NumAnimationbyStep(float)
{
    NOT_BUILT_YET;
}

// A free function: it needs nothing of the layer and works on its arguments alone.
void combineArray(engine::Array*, engine::Array*, bool)
{
    NOT_BUILT_YET;
}
