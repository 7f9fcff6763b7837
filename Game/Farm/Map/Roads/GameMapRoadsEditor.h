#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <set>
#include <vector>

namespace engine
{
class Sprite;
}
class AreaBase;

/// What a tap does in the road editor.
enum RoadsEditState : int
{
    RoadsEditPlots = 0,
    RoadsEditRoads = 1,
    RoadsEditPonds = 2,
    RoadsEditRemove = 4
};

/// Lets the player lay, buy and take away roads and ponds. A line of new pieces is bought in one go, at the pin on its
/// end.
class GameMapRoadsEditor : public engine::Node,
                           public QMAlertWindowDelegate,
                           public QMCheckWindowDelegate,
                           public engine::TouchDelegate
{
public:
    GameMapRoadsEditor();
    ~GameMapRoadsEditor() override;

    /// Another state cancels the line.
    void setRoadsEditState(RoadsEditState state);
    RoadsEditState getRoadsEditState() const { return m_roadsEditState; }
    void enterToEditMode();
    /// The item that is laid, 0 for none.
    int getWorkingItemId();
    /// A tap that hasn't moved.
    void onTouchMap(engine::Touch* touch);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override { ccTouchEnded(touch, event); }
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;

    // The line of new pieces

    void tickBuyRoads();
    void tickBuyRoadsCancel();

protected:
    std::vector<PayMethod> getLinePrices();
    void buyLine();
    /// Off the map again. A piece from the warehouse goes back there.
    void undoPiece(AreaBase* piece);
    void undoLine();
    void layLine(const MapPosition& tile);
    /// The tile that the touch means; at the pin it is the one below.
    MapPosition getTouchedTile(engine::Touch* touch);
    void addNewDragRoads(const MapPosition& tile);
    void addToGameMapTemp(int x, int y, int itemId);
    void addNail(const MapPosition& centre);
    void setNailPosition(const MapPosition& centre);
    void removeNail();
    void clearDrag();

    void onMenuPressed(engine::Object* sender);
    void touchToAddRoads(engine::Touch* touch);
    void touchToRemoveRoads(engine::Touch* touch);
    void placeStoredPiece(int x, int y, int itemId);
    /// False when the player is asked first.
    bool isPurchaseConfirmed(int itemId);
    AreaBase* createPiece(int x, int y, int itemId);
    MapPosition getMapPosition(const engine::Point& point);
    bool isNothingHere(int x, int y);
    /// Whether a piece fits around the tile. It has its middle there.
    bool canBeAddObj(const MapPosition& centre);
    /// Beside the nearest piece. False when the tap is on that piece.
    bool getVaildMapPositon(const MapPosition& tile, MapPosition& centre, AreaBase*& nearest);
    void addObjectToMap(int x, int y, int itemId);
    void doThebuyRoadsWork(int itemId, int x, int y);
    static void buyPiece(AreaBase* piece, const PayMethod& price);
    void addBoundsSprite();
    void removeBoundsSprite();
    void updateBoundsPosition(const MapPosition& centre, bool red);
    void updateHUDRoadsWareNumber(int itemId);

    RoadsEditState m_roadsEditState = RoadsEditPlots;
    int m_pendingX = 0; ///< a piece whose purchase waits for an answer
    int m_pendingY = 0;
    PayMethod m_pendingPrice;
    std::vector<PayMethod> m_linePrices; ///< as the player is asked
    std::set<int> m_noAskItems;
    std::vector<engine::Ref<AreaBase>> m_tempPieces; ///< of the line, in order; the editor takes them off the map
    std::set<int> m_fromWarehouse;                   ///< object ids of pieces that cost nothing
    engine::Weak<AreaBase> m_dragStart;
    engine::Weak<AreaBase> m_dragEnd;
    engine::Weak<AreaBase> m_replaceTarget;
    engine::Weak<engine::Sprite> m_nail;
    engine::Weak<engine::Sprite> m_bounds;
    int m_pendingStoreObjectId = 0;
};
