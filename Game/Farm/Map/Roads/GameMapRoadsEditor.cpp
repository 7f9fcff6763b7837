/*
 * Turns taps on the farm map into roads and ponds that are laid, replaced or stored. onTouchMap
 * picks adding or removing by the edit state. When adding, the tap is moved to a fitting spot,
 * then addObjectToMap either takes a piece from the warehouse or starts a purchase. A purchase or
 * a removal may stop at a question; the m_pending fields and m_replaceTarget hold its data until
 * clickedButtonAtIndex gets the answer. Positions come as a centre while a spot is sought and as a
 * corner once a piece is made.
 */
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/HUDRoadsEditPanel.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Tip/HudTip.h"

#include <cmath>
#include <cstdlib>
#include <limits>

using engine::Point;

namespace
{
constexpr int roadsAndPonds = 0;
// The step between a piece's corner and its centre. Code that turns one into the other must use
// this same value both ways, or pieces shift by a tile.
constexpr int halfPiece = RoadPieces::size / 2;
constexpr engine::Color3B white{255, 255, 255};

namespace Alert
{
// clickedButtonAtIndex has no case for this tag: its default branch handles it as a purchase. A
// new kind of alert therefore needs its own case there.
constexpr int firstPlacement = 100;
constexpr int store = 1160;
}

RoadController& roads()
{
    return *RoadController::sharedInstance();
}

void showLabel(const char* text, const Point& point)
{
    QMAnimation::showAnimatedLabel(Zentik::localized(text), point, white, GameScene::sharedInstance());
}

bool isLockedPond(AreaBase* object)
{
    // Roads and null fail the cast and so count as not locked.
    auto* const pond = dynamic_cast<Pond*>(object);
    return pond && !mapOnScreen()->canSellPond(pond);
}

std::string placedKey(int itemId)
{
    // Item 2001, for example, gives "2001_road". Ponds use the same form.
    return std::to_string(itemId) + "_road";
}

/// The first road and the first pond show what they are good for.
void showLandscapeOfFirst(int itemId)
{
    // Counts what is on the map now, so it has to be called after the new piece was added; before
    // that the first piece would count as 0.
    const int count = roads().isPondObjectItemId(itemId) ? roads().getPondsCountInMap() : roads().getRoadsCountInMap();
    HUDLayer* const hud = hudOnScreen();
    if (count == 1 && hud)
        hud->showLandscapeBar();
}

/// Why the piece can't go into the warehouse without a question; null when it can.
const char* whyAskBeforeStoring(AreaBase* piece)
{
    if (!roads().isRoadEditable(piece->getObjectId()))
        return "npc_chest_remove";
    // With 3 ponds on the map and 3 as the level's number, storing one asks first; with 4 on the
    // map it doesn't.
    const bool isNeeded = roads().isPondObjectItemId(piece->getId())
                              ? roads().getPondsCountInMap() <= roads().getCurrentLevelPondNum()
                              : roads().getRoadsCountInMap() == roads().getCurrentLevelRoadNum();
    return isNeeded ? "npc_reduce_alert" : nullptr;
}
}

AreaBase* RoadPieces::findAt(int x, int y)
{
    GameMap* const map = mapOnScreen();
    // Null stands for an empty tile as well as for a map or area that isn't there. Callers can
    // skip the map check, but can't tell the cases apart.
    return map && map->getMainMapArea() ? map->getMainMapArea()->getObjInHashMap(x, y) : nullptr;
}

bool RoadPieces::isRoadOrPond(AreaBase* object)
{
    // Null gives false, so a result of findAt can be passed straight in.
    return object && (roads().isRoadsObjectItemId(object->getId()) || roads().isPondObjectItemId(object->getId()));
}

bool RoadPieces::isLikeRoad(int itemId)
{
    // New pieces may also be set beside the pet house and the helipad. Ponds have no test here,
    // which is why getVaildMapPositon asks isRoadOrPond as well.
    return itemId == petHouseId || itemId == helipadId || roads().isRoadsObjectItemId(itemId);
}

bool RoadPieces::isSoldOut(int itemId)
{
    // An item whose time is over can still be laid while pieces of it are in the warehouse.
    return roads().isOutOfTimeLimited(itemId) && roads().getRoadsExistNumber(itemId) == 0;
}

GameMapRoadsEditor::GameMapRoadsEditor() = default;
GameMapRoadsEditor::~GameMapRoadsEditor() = default;

void GameMapRoadsEditor::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void GameMapRoadsEditor::onExit()
{
    // Unbought pieces of a line lie in the map, not in this node, so they must be taken back here
    // before the editor leaves.
    tickBuyRoadsCancel();
    stopTouches(this);
    Node::onExit();
}

void GameMapRoadsEditor::setRoadsEditState(RoadsEditState state)
{
    // Choosing the current state again keeps an unfinished line; the floating object is still
    // brought up to date below.
    if (state != m_roadsEditState)
        tickBuyRoadsCancel();
    m_roadsEditState = state;
    enterToEditMode();
}

void GameMapRoadsEditor::enterToEditMode()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // Only the plot state has a floating object. One that is already there is kept, so entering
    // the state twice doesn't add a second.
    if (m_roadsEditState != RoadsEditPlots)
        map->removeFloatingObj();
    else if (!map->getFloatingObj())
        map->addFloatingObj("soil", 1, 10, 10);
}

int GameMapRoadsEditor::getWorkingItemId()
{
    if (m_roadsEditState == RoadsEditPonds)
        return roads().getCurrentPondEditItemId();
    return m_roadsEditState == RoadsEditRoads ? roads().getCurrentRoadsEditItemId() : 0;
}

void GameMapRoadsEditor::updateHUDRoadsWareNumber(int itemId)
{
    HUDLayer* const hud = hudOnScreen();
    if (HUDRoadsEditPanel* const panel = hud ? hud->getRoadsEditPanel() : nullptr)
        panel->updateLabelNumber(itemId);
}

// Taps

void GameMapRoadsEditor::onTouchMap(engine::Touch* touch)
{
    const engine::Ref<GameMapRoadsEditor> self(this); // a new level or a finished story ends the mode
    if (m_roadsEditState == RoadsEditRoads || m_roadsEditState == RoadsEditPonds)
        touchToAddRoads(touch);
    else if (m_roadsEditState == RoadsEditRemove)
        touchToRemoveRoads(touch);
}

MapPosition GameMapRoadsEditor::getMapPosition(const Point& point)
{
    GameMap* const map = mapOnScreen();
    // Without a map the result lies outside every valid range, and canBeAddObj turns it down as
    // negative.
    return map ? map->convertToMap(map->convertToNodeSpace(point)) : MapPosition(-1, -1);
}

bool GameMapRoadsEditor::isNothingHere(int x, int y)
{
    // x and y are the corner here, not the centre: the tiles from x to x + size - 1 are looked at,
    // and the same along y.
    for (int i = 0; i < RoadPieces::size; ++i)
        for (int j = 0; j < RoadPieces::size; ++j)
            if (RoadPieces::findAt(x + i, y + j))
                return false;
    return true;
}

bool GameMapRoadsEditor::canBeAddObj(const MapPosition& centre)
{
    GameMap* const map = mapOnScreen();
    MapAreaBase* const area = map ? map->getMainMapArea() : nullptr;
    // The limits and the loops below work from the corner. A centre closer to the edge than
    // halfPiece gives a negative corner and is refused.
    const int x = centre.x - halfPiece;
    const int y = centre.y - halfPiece;
    // The order matters: the area is tested before its size is read, and tiles are looked up only
    // once the whole piece is known to be inside.
    if (!area || x < 0 || y < 0 || x + RoadPieces::size > area->getMapWidth() + area->getExpandWidth() ||
        y + RoadPieces::size > area->getMapHeight() + area->getExpandHeight() || !isNothingHere(x, y))
        return false;
    // One locked tile under the piece is enough to refuse it.
    for (int i = 0; i < RoadPieces::size; ++i)
        for (int j = 0; j < RoadPieces::size; ++j)
            if (map->isMapPositionInLockTile(x + i, y + j))
                return false;
    return true;
}

// Moves a tapped tile to the spot next to the closest road, pond or similar object, so that pieces
// join up without exact aim. It only proposes a centre; whether a piece fits there is left to
// canBeAddObj.
bool GameMapRoadsEditor::getVaildMapPositon(const MapPosition& tile, MapPosition& centre, AreaBase*& nearest)
{
    constexpr int reach = 8;
    float shortest = std::numeric_limits<float>::max();
    nearest = nullptr;
    centre = tile;
    // The upper end is left out: a tap on x = 50 looks at 42 to 57, and likewise for y.
    for (int x = tile.x - reach; x < tile.x + reach; ++x)
        for (int y = tile.y - reach; y < tile.y + reach; ++y)
        {
            AreaBase* const object = RoadPieces::findAt(x, y);
            if (!object || (!RoadPieces::isRoadOrPond(object) && !RoadPieces::isLikeRoad(object->getId())))
                continue;
            const AreaBaseRect place = object->getRect();
            const float distance = std::hypot(static_cast<float>(place.x + place.width / 2 - tile.x),
                                              static_cast<float>(place.y + place.height / 2 - tile.y));
            // An object is met once for each of its tiles in reach, always with the same distance,
            // so the repeats end here. Of two objects equally far away the first one found stays.
            if (distance >= shortest)
                continue;
            shortest = distance;
            nearest = object;
        }
    // With no neighbour in reach the tapped tile itself stays the centre.
    if (!nearest)
        return true;

    const AreaBaseRect place = nearest->getRect();
    const int wayX = tile.x - place.x;
    const int wayY = tile.y - place.y;
    // Measured from the corner of the nearest piece, not from its middle.
    if (std::abs(wayX) <= 1 && std::abs(wayY) <= 1)
        return false;
    // The longer way decides the side, and a tie goes to y. With a neighbour of 2 by 2 at (20, 20)
    // and a tap on (24, 21), the ways are 4 and 1, so the centre becomes (22 + halfPiece, 21):
    // right beside it and level with its middle.
    if (std::abs(wayY) < std::abs(wayX))
        centre = {wayX < 1 ? place.x - halfPiece : place.x + place.width + halfPiece, place.y + place.height / 2};
    else
        centre = {place.x + place.width / 2, wayY < 1 ? place.y - halfPiece : place.y + place.height + halfPiece};
    return true;
}

// Decides among three outcomes for a tap: replacing the piece under it, making the current line
// longer, or laying a single piece. The tests run in that order, and each return leaves the map as
// it was unless a piece was added.
void GameMapRoadsEditor::touchToAddRoads(engine::Touch* touch)
{
    const int itemId = getWorkingItemId();
    const Point point = touch->getLocation();
    if (itemId == 0)
        return;
    if (RoadPieces::isSoldOut(itemId))
        return showLabel("time_limited_path", point);
    if (!GlobalData::instance()->getStoreData(itemId))
        return;

    const MapPosition tile = getMapPosition(point);
    AreaBase* const occupant = RoadPieces::findAt(tile.x, tile.y);
    AreaBase* nearest = nullptr;
    MapPosition centre;
    // A target left from an earlier tap must not be stored in place of this one.
    m_replaceTarget = nullptr;
    // Only a piece of another item is replaced. A tap on the same item goes on to the search for a
    // spot beside it.
    if (RoadPieces::isRoadOrPond(occupant) && occupant->getId() != itemId)
    {
        if (isLockedPond(occupant))
            return showLabel("cannot_rm_anim_pond", point);
        m_replaceTarget = occupant;
        // addObjectToMap is given centre minus halfPiece, which leads back to the occupant's own
        // corner, so the new piece takes exactly its place.
        centre = {occupant->getRect().x + halfPiece, occupant->getRect().y + halfPiece};
    }
    else if (!getVaildMapPositon(tile, centre, nearest))
        return;

    // nearest stays null when a piece is replaced, and m_dragEnd is null without a line. Without
    // the first test these two would match and the replacement would be lost.
    if (nearest && nearest == m_dragEnd)
        return addNewDragRoads({centre.x - halfPiece, centre.y - halfPiece});
    // While a line waits for its tick or cross, no single piece is laid elsewhere.
    if (!m_tempPieces.empty())
        return;
    // A replacement skips the test, since its place is taken by the very piece that will go.
    // Otherwise the spot beside the neighbour is tried first and then the tapped tile itself; only
    // when both fail does the player see the red hint.
    if (!m_replaceTarget && !canBeAddObj(centre))
    {
        centre = tile;
        if (!canBeAddObj(centre))
        {
            updateBoundsPosition(centre, true);
            return showLabel("map_space_not_enough", point + Point(0, hud::adjusted(25)));
        }
    }
    addObjectToMap(centre.x - halfPiece, centre.y - halfPiece, itemId);
    updateBoundsPosition(centre, false);
}

void GameMapRoadsEditor::touchToRemoveRoads(engine::Touch* touch)
{
    const MapPosition tile = getMapPosition(touch->getLocation());
    AreaBase* const piece = RoadPieces::findAt(tile.x, tile.y);
    if (!RoadPieces::isRoadOrPond(piece))
        return;
    if (isLockedPond(piece))
        return showLabel("cannot_rm_anim_pond", touch->getLocation());
    if (!(roads().isPondObjectItemId(piece->getId()) ? roads().isPondStoreable() : roads().isRoadStoreable()))
        return showHudTip(Zentik::localized("npc_cannot_move"));
    const char* const question = whyAskBeforeStoring(piece);
    if (!question)
        return roads().storeRoadObject(piece);
    // The object id is kept instead of a pointer, because the piece may be gone by the time the
    // player answers.
    m_pendingStoreObjectId = piece->getObjectId();
    QMAlertWindow::Show(Alert::store, Zentik::localized(question), this, Zentik::localized("OK"),
                        Zentik::localized("cancel"));
}

// One piece

void GameMapRoadsEditor::addObjectToMap(int x, int y, int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    // Stored pieces are used up before anything is bought, and they need no price or question.
    if (roads().getRoadsExistNumber(itemId) > 0)
        return placeStoredPiece(x, y, itemId);

    m_pendingPrice = controllers()->getShopController()->getItemPrice(itemId);
    if (!checkFunds(m_pendingPrice))
        return;
    // Set before the question is asked, since the answer reads the position from here.
    m_pendingX = x;
    m_pendingY = y;
    if (isPurchaseConfirmed(itemId))
        doThebuyRoadsWork(itemId, x, y);
}

bool GameMapRoadsEditor::isPurchaseConfirmed(int itemId)
{
    // How often the player is asked depends on the currency. Prices in kPropertyRc ask each time
    // until the box is ticked for that item; the others ask until the first OK, which is kept in
    // the user defaults.
    const PayMethod& cost = m_pendingPrice;
    if (cost.price <= 0)
        return true;
    const auto text = [&cost](const char* key)
    { return getApp()->getLocalizationManager()->getStringWithInt(key, cost.price); };
    if (cost.currency == kPropertyRc)
    {
        // This set lives in the editor alone, so a new editor asks again.
        if (m_noAskItems.count(itemId))
            return true;
        QMCheckWindow::Show(0, text("place_rcroad_tiips"), this, Zentik::localized("place_road_tips_title"),
                            Zentik::localized("placing_plot_ask"), Zentik::localized("yes_button"));
        return false;
    }
    if (engine::UserDefaults::instance()->getBool(placedKey(itemId).c_str(), false))
        return true;
    QMAlertWindow::Show(Alert::firstPlacement,
                        text(cost.currency == kPropertyTradeCurrency ? "place_road_tips_tc" : "place_road_tips"), this,
                        Zentik::localized("OK"), Zentik::localized("cancel"))
        ->showIcon(IconType_Item, itemId);
    return false;
}

// Gets a record, from the warehouse if it has one of this item and otherwise by item id, and makes
// the object from it. The caller still has to add the piece to the map.
AreaBase* GameMapRoadsEditor::createPiece(int x, int y, int itemId)
{
    AreaBaseManager* const registry = AreaBaseManager::sharedInstance(0);
    AreaData* record = nullptr;
    // An id of 0 means that none is stored.
    if (const int storedId = roads().getOneRoadsObjectId(itemId))
    {
        roads().removeRoadsObjectId(itemId, storedId);
        record = GlobalData::instance()->getAreaData(storedId);
    }
    else
        record = registry->getAreaDataByItemId(itemId);
    if (!record)
        return nullptr;
    // The position goes into the record first, so that the object is made from a record that
    // already has its place.
    record->setPosX(x);
    record->setPosY(y);
    record->setPlaceType(placeOnGround);
    return registry->getAreaBase(record);
}

void GameMapRoadsEditor::placeStoredPiece(int x, int y, int itemId)
{
    // The old piece has to leave before the new one takes the same tiles.
    if (m_replaceTarget)
        roads().storeRoadObject(m_replaceTarget);
    m_replaceTarget = nullptr;
    AreaBase* const piece = createPiece(x, y, itemId);
    if (!piece)
        return;
    mapOnScreen()->addObject(piece);
    roads().requestMoveOutFromWare(piece->getObjectId(), x, y, piece->m_areaData->getFlipped());
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    showLandscapeOfFirst(itemId);
    updateHUDRoadsWareNumber(itemId);
    GameMapEditLayer::saveToLocalFile();
}

void GameMapRoadsEditor::doThebuyRoadsWork(int itemId, int x, int y)
{
    GameMap* const map = mapOnScreen();
    // The player may have answered much later, so the map and the funds are checked again and not
    // taken over from addObjectToMap.
    if (!map || !checkFunds(m_pendingPrice))
        return;
    if (m_replaceTarget)
        roads().storeRoadObject(m_replaceTarget);
    m_replaceTarget = nullptr;
    AreaBase* const piece = createPiece(x, y, itemId);
    if (!piece)
        return;
    map->addObject(piece);
    buyPiece(piece, m_pendingPrice);
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    showLandscapeOfFirst(itemId);
}

// Shared by single purchases and buyLine, which calls it once for each new piece with that piece's
// own price.
void GameMapRoadsEditor::buyPiece(AreaBase* piece, const PayMethod& price)
{
    mapOnScreen()->saveActionForAddObject(piece->m_areaData);
    const std::string text = buyAt(*piece->m_areaData, price);
    // An empty text means there is nothing to show over the piece.
    if (!text.empty())
        piece->showTextAnimation(text.c_str(), true, false);
}

// Answers

void GameMapRoadsEditor::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk)
    {
        // A refusal ends only the replacement. A line stays on the map with its pin, so the player
        // can go on drawing or press the tick again.
        m_replaceTarget = nullptr;
        return;
    }
    const int itemId = getWorkingItemId();
    switch (window->getTag())
    {
    case Alert::store:
        // Reading the id also resets it to 0, so one answer can't store a later piece.
        return roads().storeRoadObject(
            AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(std::exchange(m_pendingStoreObjectId, 0)));
    case RoadPieces::buyLineAlert:
        return buyLine();
    default:
        // From now on isPurchaseConfirmed lets this item through without a question, except in
        // kPropertyRc, which it handles before it reads this key.
        engine::UserDefaults::instance()->setBool(placedKey(itemId).c_str(), true);
        doThebuyRoadsWork(itemId, m_pendingX, m_pendingY);
    }
}

void GameMapRoadsEditor::clickedButtonAtIndex(int index, QMCheckWindow*, bool ticked)
{
    if (index != AlertButtonOk)
    {
        m_replaceTarget = nullptr;
        return;
    }
    const int itemId = getWorkingItemId();
    // The tick counts only together with OK; after a refusal the item asks again.
    if (ticked)
        m_noAskItems.insert(itemId);
    doThebuyRoadsWork(itemId, m_pendingX, m_pendingY);
}

// The hint where a piece goes

void GameMapRoadsEditor::addBoundsSprite()
{
    constexpr int boundsTag = 20160701;
    // One sprite is made and then reused for later hints.
    if (m_bounds)
        return;
    engine::Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe("single_soil_hint.png");
    m_bounds = sprite;
    sprite->setScale(engine::Director::instance()->getContentScaleFactor());
    sprite->setAnchorPoint({0.5f, 1});
    addChild(sprite, 0, boundsTag);
}

void GameMapRoadsEditor::removeBoundsSprite()
{
    if (m_bounds)
        m_bounds->removeFromParent();
    m_bounds = nullptr;
}

void GameMapRoadsEditor::updateBoundsPosition(const MapPosition& centre, bool red)
{
    constexpr float fadeSeconds = 0.5f;
    GameMap* const map = mapOnScreen();
    MapAreaBase* const area = map ? map->getMainMapArea() : nullptr;
    // A centre outside these limits leaves an earlier hint untouched.
    if (!area || centre.x < 0 || centre.y < 0 ||
        centre.x > area->getMapWidth() + area->getExpandWidth() - RoadPieces::size ||
        centre.y > area->getMapHeight() + area->getExpandHeight() - RoadPieces::size)
        return;
    addBoundsSprite();
    // The sprite's anchor is its top middle, so it hangs down from the point of the piece's corner
    // tile.
    m_bounds->setPosition(map->convertToScreen(MapPosition(centre.x - halfPiece, centre.y - halfPiece)));
    m_bounds->setColor(red ? engine::Color3B{255, 0, 0} : engine::Color3B{0, 255, 0});
    m_bounds->setOpacity(150);
    m_bounds->setVisible(true);
    // A fade from the tap before would go on changing the opacity along with the new one. It is
    // stopped first, and the hint then fades from 150 to 0 in half a second.
    m_bounds->stopAllActions();
    m_bounds->runAction(engine::FadeTo::create(fadeSeconds, 0));
}
