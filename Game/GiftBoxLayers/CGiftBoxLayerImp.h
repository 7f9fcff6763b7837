/*
 * Declares the object that sits between the gift box layer and its table, receiving scroll, alert
 * window, store panel and forced post callbacks through four base interfaces. A button press
 * enters with an index and a mode, and a confirmed count or target comes back through separate
 * methods. The protected onUse methods split the work by kind of gift. The methods share the
 * selected index, the table and the first cell, all held as plain fields.
 */
#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/Application/IForcePostCallback.h"
#include "Game/Barn/StorePanelLayerDelegate.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/GiftBoxLayers/CGiftService.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace Zentik
{
class IDataObject;
}
namespace engine
{
class Node;
struct Point;
}

// These are used below only through pointers, so declarations suffice and the header stays free of
// their includes.
class AreaBase;
class CGiftBoxCell;
class CGiftBoxFreeGiftLayer;
class CustomColumnTableView;
class QMAlertWindow;
class StoreData;

/// What a button of a gift does.
enum GiftUseTradeMode : int
{
    // The values are fixed explicitly, so reordering the names would not change the numbers.
    GiftModeUse = 0,
    GiftModeTrade = 1
};

/// The gift box's table, and what its Use and Trade buttons do.
class CGiftBoxLayerImp : public StorePanelLayerDelegate,
                         public engine::ScrollViewDelegate,
                         public QMAlertWindowDelegate,
                         public IForcePostCallback
{
public:
    // explicit stops a bare layer pointer from turning silently into one of these objects.
    explicit CGiftBoxLayerImp(CGiftBoxFreeGiftLayer* owner);
    ~CGiftBoxLayerImp() override;
    // Copying is barred because a copy would share the owner, table and cell pointers with the
    // original.
    CGiftBoxLayerImp(const CGiftBoxLayerImp&) = delete;
    CGiftBoxLayerImp& operator=(const CGiftBoxLayerImp&) = delete;

    void onOkButton(int itemId, int count) override;
    void onForcePostFinished(int code) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point& point) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchBegan(const engine::Point& point) override;
    // The index comes before the window here, and the window pointer tells which alert was
    // answered.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Separate from the constructor because it can report failure through its result, which a
    // constructor cannot.
    bool init(int selected, AreaBase* target);
    /// Goes back to where the tab was scrolled to, or stays where it is.
    void reloadGiftTable(bool restore);
    // Null from construction until m_table is assigned, so callers must be ready for no table.
    CustomColumnTableView* getGiftListView() const { return m_table; }
    // Stores the index as given, with no range check. For example, setSelectItem(3) makes
    // getSelectItem return 3 even if the table has two rows.
    void setSelectItem(int index) { m_selected = index; }
    int getSelectItem() const { return m_selected; }
    // Keeps the bare pointer without taking a reference, so the cell must stay alive for as long
    // as it is used here. Passing null clears it.
    void setFirstCell(CGiftBoxCell* cell) { m_firstCell = cell; }
    void setTargetAreaBase(AreaBase* target);
    void resetContentOffset();
    void updateGiftTypeLabel();
    void setupForGuide();
    void hilightSelectedItem();
    void setUserInteractionEnabled(bool enabled);

    /// The message says why not.
    bool canUseLevelActivityPackage(int itemId, std::string& message);

    // The last argument defaults to null, so callers may pass just the index, mode and cell.
    void onUseTradeButtonClicked(int index, GiftUseTradeMode mode, CGiftBoxCell* cell, engine::Node* unused = nullptr);
    // Index and count are both int, so swapped arguments still compile. The mode is an enum and
    // cannot be replaced by a plain number without a cast.
    void onUseTradeCountConfirmed(int index, int count, GiftUseTradeMode mode);
    /// Puts a material into an object on the map.
    void onUseToGearORFriendTreeConfirmed(int index, AreaBase* target);
    // GIFT_TYPE has a fixed int underlying type, which lets it be passed by value here even though
    // its names are not listed.
    void useAll(GIFT_TYPE type);
    void playUseAllAnimation(GIFT_TYPE type);
    void onRequestUpdateDone(const char* type, Zentik::IDataObject* reply);

protected:
    // Derived classes can reach this group of methods, but outside callers have to go through the
    // public ones above.
    void onUseGardenObject(StoreData* gift, int index);
    // Here addOn comes before index, unlike the sibling methods, where the index directly follows
    // the gift. Both are int, so a mix-up compiles.
    void onUseMapObject(StoreData* gift, int addOn, int index);
    void onUseLuckybox(StoreData* gift);
    void onUseRain(StoreData* gift);
    void onUseStoveBook(StoreData* gift, int index);
    void onUseBuildingSkin(StoreData* gift, int index);
    void onUsePetHouseEquip(StoreData* gift, int index);
    void onUseGearToken(StoreData* gift, int index);
    void onUseNewHandGift(StoreData* gift, int index);
    void onUseMultiLuckyBox(StoreData* gift, int index);
    void onUseSpecialEvents(StoreData* gift);
    void onUseMaterials(StoreData* gift, int index);
    /// False tells the player to go to the other farm.
    bool isUsingSceneMatch(StoreData* gift);
    void showSwitchSceneTip(SceneType scene);
    void initGiftTableView(engine::Node* parent);
    void addTradeAllMenu();

private:
    CGiftBoxFreeGiftLayer* m_owner; ///< not owned
    // A raw pointer that the defaulted destructor does not delete.
    CustomColumnTableView* m_table = nullptr;
    CGiftBoxCell* m_firstCell = nullptr;
    // -1 cannot be a row, so it marks that nothing has been selected yet.
    int m_selected = -1;
};
