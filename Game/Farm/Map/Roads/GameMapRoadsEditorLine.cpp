/*
 * Lets the finger draw a line of pieces from an existing road or pond and buys the whole line at
 * once. Touches go through addNewDragRoads, which adds pieces at the end or takes them back; the
 * new ones are on the map at once, but only as temporary items. The pin at the end carries a tick,
 * which asks for the total price and leads to buyLine, and a cross, which undoes everything.
 * m_tempPieces, m_fromWarehouse, m_dragStart and m_dragEnd describe the line together and must be
 * emptied together.
 */
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"

#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>
#include <utility>

using engine::Point;

namespace
{
constexpr int roadsAndPonds = 0;
constexpr int tickTag = 1;
constexpr int crossTag = 2;

RoadController& roads()
{
    return *RoadController::sharedInstance();
}

MapPosition middleOf(AreaBase* piece)
{
    const AreaBaseRect place = piece->getRect();
    // Built from the piece size and not from the rectangle's width, so it undoes the corner step
    // used when the piece was laid.
    return {place.x + RoadPieces::size / 2, place.y + RoadPieces::size / 2};
}

/// Of prices in one currency.
PayMethod getSum(const std::vector<PayMethod>& prices)
{
    PayMethod sum;
    // The sum is formed in 64 bits before it is brought back to an int. Prices of 10, 10 and 20
    // give 40; an empty list gives a default PayMethod.
    for (const PayMethod& price : prices)
        sum = {price.currency, nearestInt(int64_t{sum.price} + price.price)};
    return sum;
}

void lockCamera(bool locked)
{
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    if (locked)
        camera->lockTouch();
    else
        camera->unLockTouch();
}
}

// Drawing with the finger

MapPosition GameMapRoadsEditor::getTouchedTile(engine::Touch* touch)
{
    const Point point = touch->getLocation();
    if (!m_nail)
        return getMapPosition(point);
    // A finger on the pin covers tiles behind it, but the player means the piece at its foot. The
    // point at half width and height 0 is that foot, matching the anchor set in addNail; the two
    // have to change together.
    const engine::Size size = m_nail->getContentSize();
    const Point inNail = m_nail->convertToNodeSpace(point);
    const bool isOnNail = engine::Rect({}, size).contains(inNail);
    return getMapPosition(isOnNail ? m_nail->convertToWorldSpace({size.width / 2, 0}) : point);
}

bool GameMapRoadsEditor::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (m_roadsEditState != RoadsEditRoads && m_roadsEditState != RoadsEditPonds)
    {
        // A touch in any other state gives up an unfinished line.
        tickBuyRoadsCancel();
        return false;
    }
    const MapPosition tile = getTouchedTile(touch);
    AreaBase* const piece = RoadPieces::findAt(tile.x, tile.y);
    if (!RoadPieces::isRoadOrPond(piece))
        return false;
    // An existing line keeps its start and end, so a second touch can carry it on.
    if (!m_dragStart)
        m_dragStart = m_dragEnd = piece;
    // The map stands still only when the touch is on the end of the line; from another piece the
    // player can still move it.
    lockCamera(piece == m_dragEnd);
    return true;
}

void GameMapRoadsEditor::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (m_dragStart)
        addNewDragRoads(getTouchedTile(touch));
}

void GameMapRoadsEditor::ccTouchEnded(engine::Touch*, engine::Event*)
{
    lockCamera(false);
    // A touch that laid nothing forgets its start. Otherwise the line waits for tick or cross.
    if (m_tempPieces.empty())
        clearDrag();
}

void GameMapRoadsEditor::addNewDragRoads(const MapPosition& tile)
{
    GameMap* const map = mapOnScreen();
    if (!map || !map->getMainMapArea() || !m_dragEnd || tile.x < 0 || tile.y < 0 ||
        tile.x > map->getMapWidth() - RoadPieces::size || tile.y > map->getMapHeight() - RoadPieces::size)
        return;
    AreaBase* const piece = RoadPieces::findAt(tile.x, tile.y);
    // A free tile makes the line longer; an occupied one can only shorten it.
    if (!piece)
        return layLine(tile);

    // The finger goes back over its line.
    const size_t count = m_tempPieces.size();
    // With new pieces A, B and C, going back onto B takes C away, and going back to the start
    // takes all three.
    if (count >= 2 && piece == m_tempPieces[count - 2])
    {
        // This reference keeps the piece alive after pop_back, until undoPiece is done with it.
        const engine::Ref<AreaBase> last = m_tempPieces.back();
        m_tempPieces.pop_back();
        undoPiece(last);
    }
    else if (piece == m_dragStart && count > 0)
        undoLine();
    else
        return;
    m_dragEnd = piece;
    addNail(middleOf(piece));
}

void GameMapRoadsEditor::layLine(const MapPosition& tile)
{
    GameMap* const map = mapOnScreen();
    // A copy of the rectangle: m_dragEnd moves on with each piece laid below, while all places are
    // counted from the old end.
    const AreaBaseRect end = m_dragEnd->getRect();
    const int wayX = tile.x - end.x;
    const int wayY = tile.y - end.y;
    // An exact diagonal favours neither direction, so nothing is laid until the finger leaves it.
    if (std::abs(wayX) == std::abs(wayY))
        return;
    const bool isAlongX = std::abs(wayX) > std::abs(wayY);
    const int way = isAlongX ? wayX : wayY;
    const int step = way > 0 ? RoadPieces::size : -RoadPieces::size;
    // Fast fingers skip tiles, so the gap is filled here. A way of two and a half pieces gives k =
    // 1 and 2, the rest is dropped. An occupied place is passed over and the loop goes on behind
    // it.
    for (int k = 1; k <= std::abs(way) / RoadPieces::size; ++k)
    {
        const MapPosition place(end.x + (isAlongX ? k * step : 0), end.y + (isAlongX ? 0 : k * step));
        if (place.x >= 0 && place.y >= 0 && place.x <= map->getMapWidth() - RoadPieces::size &&
            place.y <= map->getMapHeight() - RoadPieces::size && isNothingHere(place.x, place.y))
            addToGameMapTemp(place.x, place.y, getWorkingItemId());
    }
}

void GameMapRoadsEditor::addToGameMapTemp(int x, int y, int itemId)
{
    // Asked for each piece, since the ones before it may have used up the stock.
    if (RoadPieces::isSoldOut(itemId))
        return;
    // Has to be read before createPiece, which takes a stored id out of the warehouse.
    const bool isStored = roads().getRoadsExistNumber(itemId) > 0;
    AreaBase* const piece = createPiece(x, y, itemId);
    if (!piece)
        return;
    if (isStored)
    {
        m_fromWarehouse.insert(piece->getObjectId());
        updateHUDRoadsWareNumber(itemId);
    }
    piece->setIsTempItem(true);
    mapOnScreen()->addObject(piece);
    piece->setObjectHighlight(true);
    m_tempPieces.emplace_back(piece);
    m_dragEnd = piece;
    addNail(middleOf(piece));
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
}

// The whole line

void GameMapRoadsEditor::undoPiece(AreaBase* piece)
{
    // Takes one piece off the map but leaves m_tempPieces alone; that is up to the caller. The
    // item id is read first, as the piece may not outlast its removal.
    GameMap* const map = mapOnScreen();
    const int itemId = piece->getId();
    if (!map)
        return;
    // erase tells in one step whether the piece was stored and forgets it. Such a piece gets its
    // id and place type back.
    if (m_fromWarehouse.erase(piece->getObjectId()))
    {
        roads().addRoadsObjectId(itemId, piece->getObjectId());
        piece->m_areaData->setPlaceType(storeInRoadWarehouse);
        map->removeAreaBase(piece);
    }
    else
        map->removeObject(piece);
    updateHUDRoadsWareNumber(itemId);
}

void GameMapRoadsEditor::undoLine()
{
    // The list is emptied before the first piece goes, while the loop still holds the references.
    // m_fromWarehouse must stay filled until the end, because undoPiece decides by it.
    for (const auto& piece : std::exchange(m_tempPieces, {}))
        undoPiece(piece);
    m_fromWarehouse.clear();
}

void GameMapRoadsEditor::tickBuyRoadsCancel()
{
    // This order is needed: clearDrag empties both lists without touching the map, so the pieces
    // would stay there.
    undoLine();
    clearDrag();
}

void GameMapRoadsEditor::clearDrag()
{
    // Only forgets the line. Its pieces must have been bought or undone before.
    m_dragStart = nullptr;
    m_dragEnd = nullptr;
    m_tempPieces.clear();
    m_fromWarehouse.clear();
    removeNail();
}

/// What the new pieces cost, each for itself. The line ends where another currency begins.
std::vector<PayMethod> GameMapRoadsEditor::getLinePrices()
{
    // Pieces from the warehouse cost nothing and are left out of the count: 5 pieces with 2 stored
    // ask for 3 prices.
    std::vector<PayMethod> prices = controllers()->getShopController()->getPricesOfPlaced(
        m_tempPieces.front()->getId(), static_cast<int>(m_tempPieces.size() - m_fromWarehouse.size()));
    // With no prices at all the test is never run, so front isn't read from an empty list.
    const auto other = std::ranges::find_if(prices, [&prices](const PayMethod& price)
                                            { return price.currency != prices.front().currency; });
    prices.erase(other, prices.end());
    return prices;
}

void GameMapRoadsEditor::tickBuyRoads()
{
    if (m_tempPieces.empty())
        return removeNail();
    // Kept until the answer, so that the player pays the prices that were asked.
    m_linePrices = getLinePrices();
    const PayMethod price = getSum(m_linePrices);
    const char* message = Zentik::localized("confirm_long_road");
    // A line made only of stored pieces has no price and gets the plain question.
    if (price.price > 0)
        message = getApp()->getLocalizationManager()->getStringWithInt(
            price.currency == kPropertyTradeCurrency ? "confirm_long_road_tc"
            : price.currency == kPropertyRc          ? "confirm_long_road_rc"
                                                     : "confirm_long_road_coins",
            price.price);
    QMAlertWindow::Show(RoadPieces::buyLineAlert, message, this, Zentik::localized("OK"), Zentik::localized("cancel"))
        ->showIcon(IconType_Item, m_tempPieces.front()->getId());
}

void GameMapRoadsEditor::buyLine()
{
    GameMap* const map = mapOnScreen();
    if (!map || m_tempPieces.empty())
        return removeNail();
    const std::vector<PayMethod> prices = std::exchange(m_linePrices, {});
    // Without enough funds the line stays as it is, and another tick works out the prices again.
    if (!checkFunds(getSum(prices)))
        return;
    // A new level or a finished story ends the mode, which cancels what isn't bought.
    const auto line = std::exchange(m_tempPieces, {});
    const std::set<int> stored = std::exchange(m_fromWarehouse, {});
    // Plain pointers are enough here, because line holds the references until the end of the
    // method.
    std::vector<AreaBase*> pieces;
    auto price = prices.begin();
    for (const auto& piece : line)
    {
        const bool isStored = stored.count(piece->getObjectId()) > 0;
        // getLinePrices stops at a change of currency, so there can be fewer prices than new
        // pieces. With 4 new pieces and 3 prices the fourth is taken off the map, while stored
        // pieces after it are still laid.
        if (!isStored && price == prices.end())
        {
            undoPiece(piece);
            continue;
        }
        AreaData* const record = piece->m_areaData;
        piece->setIsTempItem(false);
        if (isStored)
            roads().requestMoveOutFromWare(piece->getObjectId(), record->getPosX(), record->getPosY(),
                                           record->getFlipped());
        else
            buyPiece(piece, *price++);
        piece->setObjectHighlight(false);
        pieces.push_back(piece);
    }
    map->confirmTempRoadsPonds(pieces, true);
    GameMapEditLayer::saveToLocalFile();
    clearDrag();
}

// The pin at its end, with tick and cross

void GameMapRoadsEditor::addNail(const MapPosition& centre)
{
    // A pin that is there already only moves, so tick and cross are made once for a line.
    if (m_nail)
        return setNailPosition(centre);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    engine::Sprite* const nail = textures->spriteWithFrameNameSafe("panelui_regionselection.png");
    m_nail = nail;
    // The foot of the pin stands on the given point, and the buttons sit above its top, tick to
    // the left and cross to the right.
    nail->setAnchorPoint({0.5f, 0});
    nail->setScale(engine::Director::instance()->getContentScaleFactor());

    engine::Menu* const menu = engine::Menu::create();
    const float away = hud::adjusted(20);
    for (const auto& [tag, frame, x] : {std::tuple(tickTag, "panelui_moveselection5.png", -away),
                                        std::tuple(crossTag, "panelui_moveselection12.png", away)})
    {
        engine::MenuItemSprite* const item = engine::MenuItemSprite::create(
            textures->spriteWithFrameNameSafe(frame), textures->spriteWithFrameNameSafe(frame), nullptr,
            {this, &GameMapRoadsEditor::onMenuPressed});
        item->setPosition(x, 0);
        menu->addChild(item, 0, tag);
    }
    const engine::Size size = nail->getContentSize();
    menu->setPosition(size.width / 2, size.height + away);
    nail->addChild(menu);
    addChild(nail);
    setNailPosition(centre);
}

void GameMapRoadsEditor::setNailPosition(const MapPosition& centre)
{
    if (m_nail)
        m_nail->setPosition(mapOnScreen()->convertToScreen(centre));
}

void GameMapRoadsEditor::removeNail()
{
    if (m_nail)
        m_nail->removeFromParent();
    m_nail = nullptr;
}

void GameMapRoadsEditor::onMenuPressed(engine::Object* sender)
{
    // Both buttons come here and are told apart by their tags. A sender that isn't a node is
    // ignored.
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    if (item && item->getTag() == tickTag)
        tickBuyRoads();
    else if (item && item->getTag() == crossTag)
        tickBuyRoadsCancel();
}
