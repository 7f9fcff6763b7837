/*
 * Declares a layer that is data source and delegate of a table and delegate of an edit box at
 * once, so the table fetches its cells from this object and reports touches to it, and typed text
 * arrives here as well. The options given at construction are kept in members, and the virtual
 * accessors let derived classes step in. The bodies are divided between SelectFriendLayer.cpp and
 * SelectFriendLayerSending.cpp.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
// Declared but not included: pointers to these types are all this header needs.
class Array;
class Object;
class Scene;
}

class PlayerData;

/// What friends are chosen for.
enum fromType : int
{
    // The numbers are written out, so a value put in between doesn't shift the others:
    // kFromTypeWishGift stays 3.
    kFromTypeSendGift = 0,
    kFromTypeWarehouseInvite = 1,
    kFromTypeWarehouseLevelUpInvite = 2,
    kFromTypeWishGift = 3,
    kFromTypeWishSpecialGift = 4,
    kFromTypeSendSpecialGift = 5
};

/// Chooses friends to send something to, to ask for something, or to invite.
class SelectFriendLayer : public CBaseLayer,
                          public engine::TableViewDataSource,
                          public engine::TableViewDelegate,
                          public engine::EditBoxDelegate,
                          public engine::has_slots
{
public:
    /// The friend, who may be null, is chosen from the start. The script function runs at the end.
    static SelectFriendLayer* create(fromType from, const char* giftId, int closeFriendLevelRequire, int relationExpAdd,
                                     int closeHandler, PlayerData* player);
    // Takes two of the six options, so a caller can't give the levels, the handler or the player
    // this way.
    static engine::Scene* scene(fromType from, const char* giftId);
    SelectFriendLayer(fromType from, const char* giftId, int closeFriendLevelRequire, int relationExpAdd,
                      int closeHandler, PlayerData* player);
    ~SelectFriendLayer() override;
    bool init() override;

    // Refers to the member itself: the text changes with setGiftId() and the reference ends with
    // the layer. Copy it to keep it longer.
    virtual const std::string& getGiftId() const { return m_giftId; }
    virtual void setGiftId(const std::string& id) { m_giftId = id; }
    virtual bool getIsSelectedAll() const { return m_isSelectedAll; }
    virtual void setIsSelectedAll(bool all) { m_isSelectedAll = all; }
    // This value and the next have no setter; they stay as the constructor got them.
    virtual int getCloseFriendLevelRequire() const { return m_closeFriendLevelRequire; }
    virtual int getRelationExpAdd() const { return m_relationExpAdd; }

    bool respondToBackBtn() override;
    void onEnter() override;
    void onExit() override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox* box) override;
    void editBoxTextChanged(engine::EditBox* box, const std::string& text) override;

    void closeLayer();

protected:
    void onMenuPressed(engine::Object* sender);
    void onGiftHistoryIdsReceived();
    /// The number of friends in both lists.
    int initFriendsData();
    int getUnselectedFriendsNum();
    void updateUnSelectCell();
    void checkAndSetButtonsStates();
    void NumAnimationSet(int from, int to);
    void NumAnimationbyStep(float);
    void filterUnselectedFriends(const std::string& text);
    void selectAllUnselectedFriends();
    void selectAllForSpecialGift();
    void sendOrAsk();
    void addSendGiftCounts(int count);

private:
    // Members are initialized in this order, which the constructor's list repeats; move them in
    // both places together.
    fromType m_from;
    std::string m_giftId;
    int m_closeFriendLevelRequire;
    int m_relationExpAdd;
    int m_closeHandler;
    // No constructor parameter sets this, so a new layer starts with not all selected.
    bool m_isSelectedAll = false;
};

/// Appends the objects of one array to another, the last one first when reversed.
void combineArray(engine::Array* target, engine::Array* source, bool reverse);
