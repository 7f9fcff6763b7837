/*
 * Turns the path of a finger over the farm into harvesting, fertilizing, sowing or the care of
 * rare seeds. setSlideAction chooses the kind of slide and puts up or removes the tool, and
 * slideAction collects the plants between two tiles into m_slideDeque. updateSlideDeque carries
 * out one step a frame; what was done gathers in two batches until the queue runs dry and
 * sendBatchSlideActions reports it. Each queued step carries its own kind, item and payment,
 * because the slide may end while steps still wait. m_prevSeedForAction, the plot by which the
 * tool stands, outlives a slide so that the next can start there.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/CSingleton.h"

#include <algorithm>

using engine::Point;

namespace
{

CDuzovazereController* batchRequests()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}

bool isInGuide()
{
    return CGuideService::instance()->isInGuideMode();
}

bool isEmptyPlot(AreaBase* object)
{
    return object && object->m_areaData->getType() == "soil";
}

/// Stories hear of a whole slide at its end. What the player taps meanwhile counts by itself.
class SlideStep
{
public:
    // Batch mode ends in the destructor, so the early returns in updateSlideDeque can't leave it
    // on. In a guide it stays off, and recordSlideStep keeps nothing then either.
    SlideStep() { batchRequests()->setInSlideBatchMode(!isInGuide()); }
    ~SlideStep() { batchRequests()->setInSlideBatchMode(false); }
    SlideStep(const SlideStep&) = delete;
    SlideStep& operator=(const SlideStep&) = delete;
};

std::string firstProduct(AreaData* record)
{
    const auto* const product = dynamic_cast<engine::String*>(record->get_all_products()->first());
    return product ? product->text() : "";
}
}

// Fertilizers: packs on the map, and the player's stock

int GameMap::countFertilizer(const char* nameKey, bool withRewards) const
{
    // What stands on a neighbour's farm is the neighbour's.
    if (!GlobalData::instance()->isMyFarm())
        return 0;
    // Packs are matched by their localized name, so the key has to be translated before the
    // comparison.
    const std::string name = Zentik::localized(nameKey);
    int count = 0;
    for (AreaBase* const object : m_objects)
    {
        const AreaData* const record = object->m_areaData;
        if (record->getType() != "special_events" || record->getName() != name)
            continue;
        // Reward packs have a kind of their own; the organic total asks for them, the super total
        // doesn't.
        const std::string kind = record->getKind();
        if (kind == "fertilizer" || (withRewards && kind == "reward_fertilizer"))
            count += record->getRemainingCount();
    }
    return count;
}

// Two packs with 3 and 5 left and a stock of 2 make 10. On a neighbour's farm the packs give 0 and
// the stock alone remains.
int GameMap::totalOrganicFertilizerCount()
{
    return countFertilizer("Organic Fertilizer", true) +
           GlobalData::instance()->getPlayerData()->getNormalFertilizerCount();
}

int GameMap::totalSuperFertilizerCount()
{
    return countFertilizer("Super Fertilizer", false) +
           GlobalData::instance()->getPlayerData()->getSuperFertilizerCount();
}

int GameMap::fertilizerLeft(SlideState state)
{
    return state == Slide_FertilizeSuper ? totalSuperFertilizerCount() : totalOrganicFertilizerCount();
}

void GameMap::openFertilizerShop()
{
    showSupplies("fertilizer");
}

// The kind of slide

void GameMap::setSlideAction(SlideState state)
{
    removeScreenMapBuffer();
    // A state that is already on changes nothing, and a disabled kind leaves the running slide as
    // it was. The buffer above is dropped in either case.
    if (state == m_slideState || (state == Slide_Plant && m_plantDisabled) ||
        (state == Slide_Harvest && m_harvestDisabled) || (isFertilizing(state) && m_fertilizeDisabled))
        return;
    // Stored before leaveSlide or enterSlide runs, because the map state signal they send may lead
    // back into this method.
    m_slideState = state;
    if (state == Slide_Harvest)
        drawScreenMapIDToBuffer();
    addOrRemoveFromInspector(state);
    // This kind has no tool and skips enterSlide, so no coins or gifts are counted and no plot is
    // looked for.
    if (state == Slide_takeCare_rareSeeds)
        removeSlideTool();
    else if (state == Slide_None)
        leaveSlide();
    else
        enterSlide(state);
}

void GameMap::leaveSlide()
{
    m_slideMapArea = nullptr;
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (camera && !isInGuide())
        camera->unLockTouch();
    CGuideService::instance()->stopDemoAnimation();
    setPreTouchOrder(0);
    setLowestOrder(true, 0);
    removeSlideTool();
    // The plot itself is kept; enterSlide checks whether it still suits the next slide.
    if (m_prevSeedForAction)
        m_prevSeedForAction->removeStatusUI();
    // The buying states are spared because enterState ends the slide while entering them, and a
    // signal from here would throw the map straight back to normal.
    if (m_mapState != GameMapState_normal && m_mapState != GameMapState_buy && m_mapState != GameMapState_buy_place)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    m_isAreaBaseHandledTouch = false;
}

void GameMap::enterSlide(SlideState state)
{
    m_slideMapArea = getCurrentMapArea();
    setPreTouchOrder(1);
    setLowestOrder(false);
    if (!m_slideTool)
    {
        const auto tool = engine::Ref<SlideTool>::adopt(new SlideTool(state, m_selectedItemId));
        m_slideTool = tool;
        addChild(tool, BIG_ZORDER);
        RareSeedsController::getInstance()->setSlideShowed(true);
    }
    // Budgets for the collecting. Queued seeds are paid for in later frames, so queueSlideStep
    // lowers these copies, while the player's data would still show the old sums.
    m_slideCoinsLeft = GlobalData::instance()->getPlayerData()->getGold();
    m_slideGiftsLeft = CGiftService::instance()->getGiftItemCountById(m_selectedItemId, false);
    if (state == Slide_Plant)
    {
        if (!isEmptyPlot(m_prevSeedForAction))
            setPrevSeedForAction(nullptr);
    }
    else if (m_mapState == GameMapState_seed)
    {
        // Leaving the seed state also ends the slide, in onMapStateChanged. m_slideState may
        // therefore be Slide_None by now and the tool gone, and then there is nothing left to set
        // up.
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        if (m_slideState != state)
            return;
    }
    if (m_prevSeedForAction && !isInSlideWindow(m_prevSeedForAction))
        setPrevSeedForAction(nullptr);
    // With no plot to stand by, the slide is closed again at once, which also removes the tool
    // added above.
    if (!m_prevSeedForAction && !findReferencePlot())
        return setSlideAction(Slide_None);
    placeSlideTool();
}

/// The second farm is as large as several screens, so the tool goes to a plot on the part that is shown.
bool GameMap::isInSlideWindow(AreaBase* object)
{
    // Both ends count, so the window is 500 tiles each way: with a base of 1000 it runs from 1000
    // to 1499.
    constexpr int reach = 499; ///< tiles
    MapAreaBase* const area = getCurrentMapArea();
    if (!area || currentScene() != SceneTypeSecondFarm)
        return true;
    const MapPosition tile = object->getPosAtServerMap();
    return tile.x >= area->getMapXBase() && tile.x <= area->getMapXBase() + reach && tile.y >= area->getMapYBase() &&
           tile.y <= area->getMapYBase() + reach;
}

/// The empty plot by which the tool stands.
bool GameMap::findReferencePlot()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const MapPosition middle = convertToMainMapArea({window.width / 2, window.height / 2});
    AreaBase* plot = nullptr;
    CGuideLayer* const guide = isInGuide() ? CGuideService::instance()->getGuideLayer() : nullptr;
    if (guide)
    {
        guide->setFindAreaId(1, false);
        plot = getObjectAtPosition(guide->getFirstSeedMapPos());
    }
    else
        plot = getClosestAreaBase(middle, "soil", "", "", false, 0);
    // The cast turns away a null plot too, so finding nothing and finding another kind of object
    // both end the search.
    auto* const soil = dynamic_cast<Seed*>(plot);
    if (!soil || !soil->isNeedPlant())
        return false;
    setPrevSeedForAction(plot);
    return true;
}

void GameMap::placeSlideTool()
{
    const engine::Ref<AreaBase> plot(m_prevSeedForAction);
    if (!plot || !m_slideTool)
        return;
    // The position is the far corner, so half the size is taken off to get the middle: a 4 by 4
    // plot at (20, 30) has its centre at (18, 28). For a harvest the whole height comes off, which
    // puts the tool at y 26.
    const MapPosition far = plot->getPosAtLocalMap();
    const AreaBaseDimention size = plot->getDimention();
    const Point centre(static_cast<float>(far.x) - static_cast<float>(size.xDimention) / 2,
                       static_cast<float>(far.y) - static_cast<float>(size.yDimention) / 2);
    Point tile = centre;
    if (m_slideState == Slide_Harvest)
        tile.y = static_cast<float>(far.y - size.yDimention);
    const Point place = convertToScreen(tile);
    if (m_slideState == Slide_Plant)
    {
        // Sowing alone moves the camera, and just when the tool would stand outside the window.
        const Point world = convertToWorldSpace(place);
        const engine::Size window = engine::Director::instance()->getWindowSize();
        if (!engine::Rect({}, window).contains(world))
            GameUtil::gameSceneMoveToMapPos(centre, {0.5f, 0.5f}, 0, 0.5f);
    }
    plot->setQuickBlink();
    setLastTapedItem(plot);
    m_slideTool->setPosition(place);
}

// With now set, waiting steps are dropped and the finished ones reported; the queue is cleared
// first because sendBatchSlideActions does nothing while steps wait. Otherwise the waiting steps
// are carried out in this call, and the report follows later, when the update that is still
// scheduled finds the queue empty.
void GameMap::closeSlideAction(bool now)
{
    if (now)
    {
        unschedule({this, &GameMap::updateSlideDeque});
        m_slideDeque.clear();
        sendBatchSlideActions();
    }
    else
        for (size_t left = m_slideDeque.size(); left > 0 && !m_slideDeque.empty(); --left)
            updateSlideDeque();
    m_slideDeque.clear();
    setSlideAction(Slide_None);
}

void GameMap::addOrRemoveFromInspector(SlideState state)
{
    if (state == Slide_None)
        removeFromInspector();
    else
        addToInspector();
}

void GameMap::removeSlideTool()
{
    if (const engine::Ref<SlideTool> tool{m_slideTool.get()})
        tool->removeFromParent();
    m_slideTool = nullptr;
    RareSeedsController::getInstance()->setSlideShowed(false);
}

void GameMap::setPrevSeedForAction(AreaBase* object)
{
    m_prevSeedForAction = object;
}

engine::Node* GameMap::getFertilizeCCBNode()
{
    return m_slideTool && isFertilizing(m_slideState) ? m_slideTool->getCCBNode() : nullptr;
}

// Collecting what the finger crosses

bool GameMap::slideAction(const MapPosition& tile)
{
    if (m_slideState == Slide_None)
        return false;
    constexpr int byTile = 1;
    constexpr int byPicture = 2;
    // A harvest covers the path twice, from the anchor by tiles for plots and from the last
    // position by pictures for trees. If the first pass stops the slide, the second is skipped.
    return slideOver(m_slideAnchorPos, tile, byTile) &&
           (m_slideState != Slide_Harvest || slideOver(m_slideLastPos, tile, byPicture));
}

/// Everything between two tiles. Plots are found by their tiles, trees by their pictures.
bool GameMap::slideOver(const MapPosition& from, const MapPosition& to, int mode)
{
    constexpr int byPicture = 2;
    const int stepX = to.x >= from.x ? 1 : -1;
    const int stepY = to.y >= from.y ? 1 : -1;
    // Visits the whole rectangle between the tiles, both corners included, whichever way the
    // finger went. From (5, 5) to (3, 6), x runs 5, 4, 3 and y runs 5, 6, which makes six tiles;
    // equal corners give one.
    for (int x = from.x; x != to.x + stepX; x += stepX)
        for (int y = from.y; y != to.y + stepY; y += stepY)
        {
            // The same plant can turn up on several tiles, and m_slidObjects keeps it from being
            // queued twice.
            AreaBase* const object = getPlantFromMapPosition(x, y, mode);
            if (!object || m_slidObjects.count(object))
                continue;
            const std::string type = object->m_areaData->getType();
            if (mode == byPicture ? type != "trees" : type != "seeds" && type != "soil")
                continue;
            if (!queueSlideStep(object))
                return false;
        }
    return true;
}

/// What is sown is paid for later, one seed in each frame.
void GameMap::countSlideSeed(float part)
{
    // A price in another currency isn't counted here; checkPayment deals with it when the step is
    // carried out.
    if (m_payment.by == PaidBy::Gift)
        --m_slideGiftsLeft;
    else if (m_payment.price.currency == kPropertyCoins)
        m_slideCoinsLeft -= m_payment.getPart(part).price;
}

/// False when the slide must stop.
bool GameMap::queueSlideStep(AreaBase* object)
{
    if (!CGuideService::instance()->isEnableTouchAreaID(object->getId()))
        return false;
    if (m_slideState == Slide_Plant)
    {
        if (!isEmptyPlot(object))
            return true;
        // Counted before queueing, so a negative rest means that this very seed is one too many.
        // With 10 coins and a price of 4 the rest goes 6, 2, -2: two seeds are queued, and 2 coins
        // are reported missing. Running out of gifts stops the collecting but leaves the slide
        // open.
        countSlideSeed(object->m_areaData->getPriceSavePercent());
        if (m_slideGiftsLeft < 0)
            return false;
        if (m_slideCoinsLeft < 0)
        {
            const int missing = -m_slideCoinsLeft;
            setSlideAction(Slide_None);
            GameScene::sharedInstance()->coinsNotEnough(missing);
            return false;
        }
    }
    // The payment is copied because the end of a slide resets the payer in m_payment while steps
    // may still wait.
    m_slideDeque.push_back({engine::Ref<AreaBase>(object), m_slideState, m_selectedItemId, m_payment});
    m_slidObjects.insert(object);
    // The update unschedules itself once the queue is empty, so each new step asks for it again.
    schedule({this, &GameMap::updateSlideDeque});
    return true;
}

// One step a frame

void GameMap::updateSlideDeque(float)
{
    const SlideStep batched;
    // Reached in a frame after the last step. A finger that pauses until the queue runs dry thus
    // causes more than one report in a single slide.
    if (m_slideDeque.empty())
    {
        unschedule({this, &GameMap::updateSlideDeque});
        return sendBatchSlideActions();
    }
    const bool moreFollow = m_slideDeque.size() >= 2;
    // Taken out before anything is done, since a step may clear the deque while it runs. The local
    // item keeps the object alive until the end.
    const SlideActionItem step = std::move(m_slideDeque.front());
    m_slideDeque.pop_front();
    // The object may have left the map while its step waited.
    if (!hasObject(step.object))
        return;
    switch (step.state)
    {
    case Slide_Harvest:
        return harvestStep(step);
    case Slide_FertilizeNormal:
    case Slide_FertilizeSuper:
        return fertilizeStep(step);
    case Slide_Plant:
        return plantStep(step, moreFollow);
    case Slide_takeCare_rareSeeds:
        if (auto* const plant = dynamic_cast<RareSeedsPlant*>(step.object.get()))
            plant->slideTakeCare();
        return;
    case Slide_None:
        return;
    }
}

/// The server hears of it with all others of its kind.
void GameMap::recordSlideStep(const SlideActionItem& step)
{
    if (!isInGuide())
        m_slideBatch.push_back(step);
}

void GameMap::harvestStep(const SlideActionItem& step)
{
    AreaBase* const object = step.object;
    HUDLayer* const hud = hudOnScreen();
    const auto countBarnSound = [hud]
    {
        if (hud)
            hud->increaseBarnSoundPlayTime();
    };
    // Rare seeds are reported by amount and not by object, so they have a batch of their own and
    // bypass recordSlideStep.
    if (auto* const rarePlant = dynamic_cast<RareSeedsPlant*>(object))
    {
        if (rarePlant->getCurrentState() != RareSeedsRipe)
            return;
        countBarnSound();
        if (isInGuide())
            return;
        if (!rarePlant->preHarvest(true))
            return closeSlideAction(true); // there is no room for the others either
        // Plants with the same id share an entry: two that yield 3 and 4 become one with a count
        // of 7.
        const auto known = std::find_if(m_rareSeedsBatch.begin(), m_rareSeedsBatch.end(),
                                        [object](const GameMapUtil::BatchRareSeedsInfo& info)
                                        { return info.itemId == object->getId(); });
        if (known == m_rareSeedsBatch.end())
            m_rareSeedsBatch.push_back({object->getId(), firstProduct(object->m_areaData), object->getActualNum()});
        else
            known->count += object->getActualNum();
        return;
    }
    auto* const plot = dynamic_cast<Seed*>(object);
    auto* const tree = dynamic_cast<Tree*>(object);
    // Trees for wood are left alone, and despite its name the percentage means ripe from 100
    // upwards. One of the casts must succeed for isRipe to hold, which is what the unchecked
    // static_cast below rests on.
    const bool isRipe = (plot && plot->isNeedHarvest()) ||
                        (tree && !isWoodTree(object->m_areaData) && tree->remainingProcessingTimeInPercentage() >= 100);
    if (!isRipe)
        return;
    countBarnSound();
    recordSlideStep(step);
    static_cast<Plant*>(object)->harvest();
}

void GameMap::fertilizeStep(const SlideActionItem& step)
{
    auto* const plant = dynamic_cast<Plant*>(step.object.get());
    auto* const rarePlant = dynamic_cast<RareSeedsPlant*>(plant);
    if (!plant || dynamic_cast<Tree*>(plant) || (rarePlant && rarePlant->isTree()))
        return;
    const bool isFree = GlobalData::instance()->isFertFree();
    // Read before fertilizing and tested again at the end: with 1 left the step goes through and
    // the shop stays shut, while a step that finds 0 opens it. The label asks anew, to show what
    // remains.
    const int left = fertilizerLeft(step.state);
    if ((isFree || left > 0) && plant->isNeedFertilize() && plant->getId() != 1)
    {
        recordSlideStep(step);
        if (step.state == Slide_FertilizeSuper)
            plant->fertilizeSuper();
        else
            plant->fertilizeNormal();
    }
    if (m_slideTool)
        m_slideTool->setFertDispLabel(step.state, fertilizerLeft(step.state), isFree);
    if (left > 0 || isFree || isInGuide())
        return;
    openFertilizerShop();
    // Further steps would find no stock either and open the shop again. The super kind is reported
    // now; for the normal kind the next update finds the queue empty and sends the report.
    m_slideDeque.clear();
    if (step.state == Slide_FertilizeSuper)
        sendBatchSlideActions();
}

void GameMap::plantStep(const SlideActionItem& step, bool moreFollow)
{
    auto* const plot = dynamic_cast<Seed*>(step.object.get());
    StoreData* const seed = GlobalData::instance()->getStoreData(step.itemId);
    // Checked again because the plot may have changed between the touch and this frame.
    if (!plot || !seed || !plot->isNeedPlant())
        return;
    const bool isGift = step.payment.by == PaidBy::Gift;
    if (isGift && (m_payment.by != PaidBy::Gift || m_selectedItemId != step.itemId))
        return; // these seeds were put away, and the player doesn't mean to pay
    // Asked first: the record is another one once something grows on it.
    const float part = plot->m_areaData->getPriceSavePercent();
    if (!checkPayment(step.payment, part))
    {
        // Only coins were counted on the way, and this seed costs something else.
        m_slideDeque.clear();
        return;
    }
    plot->applySeed(step.itemId, isGift);
    if (m_slideTool)
        m_slideTool->increaseSeedCount(1);
    recordSlideStep(step);
    if (moreFollow)
        GlobalData::instance()->setIsTaskProgressListenCalled(false);
    // The seed is already in the ground here. If settle returns false, the waiting seeds, the
    // placing and the slide all end.
    if (settle(step.payment, seed, plot, true, part))
        return;
    m_slideDeque.clear();
    endPlacing();
    setSlideAction(Slide_None);
}

void GameMap::sendBatchSlideActions()
{
    if (!m_slideDeque.empty())
        return;
    // Moved into a local, so a call that comes back here during the requests can't report a step
    // twice. It also keeps alive the objects whose bare pointers are handed on.
    const std::vector<SlideActionItem> steps = std::move(m_slideBatch);
    m_slideBatch.clear();
    CDuzovazereController* const requests = batchRequests();
    for (auto first = steps.begin(); first != steps.end();)
    {
        // Just neighbours with the same state share a request, which preserves the order of the
        // actions: harvest, harvest, fertilize, harvest gives three requests with 2, 1 and 1
        // objects.
        const auto end = std::find_if(first, steps.end(),
                                      [first](const SlideActionItem& step) { return step.state != first->state; });
        std::vector<AreaBase*> objects;
        std::transform(first, end, std::back_inserter(objects),
                       [](const SlideActionItem& step) { return step.object.get(); });
        if (first->state == Slide_Harvest)
            requests->batchHarvestAreaBases(objects);
        else if (first->state == Slide_Plant)
            requests->batchPerformSeeds(first->itemId, objects);
        else
            requests->batchFertilize(objects, first->state == Slide_FertilizeNormal);
        first = end;
    }
    const std::vector<GameMapUtil::BatchRareSeedsInfo> rareSeeds = std::move(m_rareSeedsBatch);
    m_rareSeedsBatch.clear();
    for (const GameMapUtil::BatchRareSeedsInfo& info : rareSeeds)
        requests->batchHarvestRareSeeds(info.itemId, info.product, info.count);
    requests->setInSlideBatchMode(false);
}

// On to the next one of the same kind

AreaBase* GameMap::getNextObjectOfSameKind(AreaBase* object)
{
    if (!object)
        return nullptr;
    const AreaData* const record = object->m_areaData;
    // Rare plants have to match in kind and class as well; for the others the type is enough.
    const bool isRare = dynamic_cast<RareSeedsPlant*>(object);
    return getClosestAreaBase(object->getPosAtServerMap(), record->getType(), isRare ? record->getKind() : "",
                              isRare ? record->getClass() : "", false, object->getObjectId());
}

/// The tool goes there, and the slide begins anew.
void GameMap::continueSlideAt(AreaBase* object, SlideState state)
{
    setPrevSeedForAction(object);
    // Set directly, because setSlideAction ignores a state that is already on, and passing
    // Slide_None through it would remove the tool and send the map back to normal.
    m_slideState = Slide_None;
    setSlideAction(state);
    m_isAreaBaseHandledTouch = false;
}

void GameMap::moveToNextFertilize()
{
    const engine::Ref<AreaBase> current(m_prevSeedForAction);
    if (!current)
        return;
    setLastTapedItem(nullptr);
    current->setObjectHighlight(false);
    if (!dynamic_cast<Seed*>(current.get()) && !dynamic_cast<RareSeedsPlant*>(current.get()))
        return;
    AreaBase* const next = getNextObjectOfSameKind(current);
    current->removeStatusUI();
    if (!next)
        return setSlideAction(Slide_None);
    // Goes on with the normal fertilizer, whichever kind was in use before.
    continueSlideAt(next, Slide_FertilizeNormal);
    next->showStatusUI(false);
}

// True means that the slide has moved on to another plant; false leaves it to the caller to go on
// from there.
bool GameMap::moveToNextHarvest()
{
    const engine::Ref<AreaBase> current(m_prevSeedForAction);
    const bool isRare = dynamic_cast<RareSeedsPlant*>(current.get());
    if (!current || (!isRare && !dynamic_cast<Seed*>(current.get())))
        return false;
    setLastTapedItem(nullptr);
    current->setObjectHighlight(false);
    const AreaData* const record = current->m_areaData;
    AreaBase* const next =
        getClosestAreaBase(current->getPosAtServerMap(), "seeds", isRare ? record->getKind() : "",
                           isRare ? record->getClass() : "", true, isRare ? current->getObjectId() : 0);
    if (!next)
    {
        setSlideAction(Slide_None);
        return false;
    }
    continueSlideAt(next, Slide_Harvest);
    return true;
}
