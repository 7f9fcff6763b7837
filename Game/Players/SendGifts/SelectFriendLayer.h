#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Script/ScriptHandler.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Label;
class MenuItemSprite;
class Object;
class Scene;
}

class PlayerData;

/// What friends are chosen for.
enum fromType : int
{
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
    static engine::Scene* scene(fromType from, const char* giftId);
    SelectFriendLayer(fromType from, const char* giftId, int closeFriendLevelRequire, int relationExpAdd,
                      int closeHandler, PlayerData* player);
    ~SelectFriendLayer() override;
    bool init() override;

    virtual const std::string& getGiftId() const { return m_giftId; }
    virtual void setGiftId(const std::string& id) { m_giftId = id; }
    virtual bool getIsSelectedAll() const { return m_isSelectedAll; }
    virtual void setIsSelectedAll(bool all) { m_isSelectedAll = all; }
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

private:
    using Friends = std::vector<engine::Ref<PlayerData>>;

    /// What the two labels with numbers show after a change.
    enum CountMode : int
    {
        CountsAtOnce = 1,
        CountsAfterSelectAll = 2,
        CountsAfterSending = 3,
        CountsAfterSelectNone = 4
    };

    // Building

    void labelMenu();
    void showSearchBar(float);
    void hideSearchFrame(float);
    void onGiftHistoryIdsReceived();
    /// The number of friends in both lists; 0 also when a tip says why nobody is left.
    int initFriendsData();
    void gatherFriends(engine::Array& friends);
    bool isServed(PlayerData& player);
    void showNobodyTip(bool areAllServed);
    void makeTables();
    engine::TableView* makeTable(int tag);

    // The lists

    bool isSpecial() const;
    bool isSending() const;
    bool hasLevel(const PlayerData& player) const;
    Friends& getFriends(const engine::TableView* table);
    /// How many of those on the left can be chosen; they come first.
    int getUnselectedFriendsNum();
    void returnFriend(const engine::Ref<PlayerData>& player);
    void reloadFromTop(engine::TableView* table);
    void updateUnSelectCell();
    void noteCounts();

    // Buttons and numbers

    void onMenuPressed(engine::Object* sender);
    engine::MenuItemSprite* getButton(int tag);
    void setButtonText(int tag, const char* key);
    void checkAndSetButtonsStates();
    void showCounts(int available, int selected);
    void showCounts();
    void NumAnimationSet(int from, int to);
    void NumAnimationbyStep(float);

    // Searching, choosing all, sending

    void showSearchHint(bool visible);
    void clearSearch();
    void filterUnselectedFriends(const std::string& text);
    void selectAllUnselectedFriends();
    void selectAllForSpecialGift();
    void showAllChosen();
    void sendOrAsk();
    bool isGiftKnown();
    void recordSending(PlayerData& player);
    void addSendGiftCounts(int count);

    fromType m_from;
    std::string m_giftId;
    int m_closeFriendLevelRequire;
    int m_relationExpAdd;
    engine::ScriptHandler m_closeHandler;
    bool m_isSelectedAll = false; ///< the button takes everyone back

    Friends m_unselected;
    Friends m_selected;
    Friends m_hidden; ///< could be chosen, but the search doesn't find them

    engine::Ref<engine::Node> m_unselectedTemplate;
    engine::Ref<engine::Node> m_selectedTemplate;
    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::TableView> m_unselectedTable;
    engine::Weak<engine::TableView> m_selectedTable;
    engine::Weak<engine::Label> m_availableLabel;
    engine::Weak<engine::Label> m_selectedLabel;
    engine::Weak<engine::EditBox> m_searchBox;
    engine::Weak<engine::Label> m_searchMirror; ///< on tall screens, the typed text while nobody types

    CountMode m_countMode = CountsAtOnce;
    int m_lastUnselected = 0; ///< before the change
    int m_lastSelected = 0;
    int m_shownCount = 0;
    int m_targetCount = 0;
    int m_countStep = 0;
};

/// Appends the objects of one array to another, the last one first when reversed.
void combineArray(engine::Array* target, engine::Array* source, bool reverse);
