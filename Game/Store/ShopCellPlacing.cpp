/*
 * Takes over once an item's resources have been downloaded or have failed to. Both handlers first
 * lift the buying state and the loading screen. Success then checks that the download was for this
 * cell's item, moves to the right map, puts the map in the state for planting or placing, and
 * closes the shop. Failure offers a retry over the shop window.
 */
#include "Game/Store/ShopCell.h"

#include "Framework/Localization/Localized.h"
#include "Game/Application/GameApplication.h"
#include "Game/Barn/ShopData.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Guide/CGuideService.h"
#include "Game/Map/GameMap.h"
#include "Game/Map/GameMapState.h"
#include "Game/Store/CBuyingItem.h"
#include "Game/Store/ShopConfigImp.h"
#include "Game/Store/ShopLayer.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <iterator>

namespace
{
// Tag of the retry alert among the shop window's children.
constexpr int downloadFailedTag = 97;
// Z-order that goes with the alert when it is added to the shop window.
constexpr int aboveWindow = 20;

/// In which state the player puts the item on the map. GameMapState_normal for what isn't put there.
int placingState(const ShopData& item)
{
    // Matched by exact type name. "buildings" gives 20, for instance, while a type that isn't
    // listed falls through to the check by id.
    constexpr std::pair<const char*, int> states[] = {{"decorations", 6},     {"collectable", 6}, {"water", 14},
                                                      {"special_events", 14}, {"trees", 16},      {"woodtrees", 16},
                                                      {"friend_tree", 8},     {"gear", 12},       {"animals", 12},
                                                      {"automation", 12},     {"buildings", 20},  {"special", 26}};
    constexpr int besideItsHouse = 23;
    constexpr int sprinkler = 24;
    const std::string type = item.getType();
    const auto found = std::ranges::find_if(states, [&type](const auto& entry) { return type == entry.first; });
    // The ids count only when the type isn't in the table. Item 142 of an unlisted type gives 24,
    // but with type "trees" it would give 16.
    if (found == std::end(states))
        return item.getId() == 142 || item.getId() == 1422 ? sprinkler : GameMapState_normal;
    // Tests the state number and not the type, so it covers gear, animals and automation. Another
    // type given 12 in the table would join them.
    const bool isProducer = found->second == 12;
    // An animal with add-on 1 gives 23 and with add-on 0 gives 12. A building stays at 20 whatever
    // its add-on.
    return isProducer && item.getAddOn() > 0 ? besideItsHouse : found->second;
}

void startPlanting(GameMap& map)
{
    // The state must be set before the slide action is read, as that action shows whether the map
    // is now ready to plant.
    map.setState(GameMapState_seed);
    const bool canPlant = map.getSlideAction() == Slide_Plant;
    // Listeners hear of the seed state only if planting is possible. Otherwise the player gets the
    // tip about having no free plot, except in guide mode, where neither tip shows.
    if (canPlant)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_seed);
    if (!CGuideService::sharedInstance()->isInGuideMode())
        showHudTip(Zentik::localized(canPlant ? "popup_plant" : "no_free_plot_to_plant"));
}
}

void ShopCell::zipDownloadSuccess(CResourceDownloadManager* downloader)
{
    // Closing the shop below may drop the last other reference to this cell, so it holds itself
    // until the method returns. The item is held too, in case m_shopData changes on the way.
    const engine::Ref<ShopCell> keep(this);
    const engine::Ref<ShopData> item(m_shopData);
    // Comes before every early return. Otherwise a download for another item, or a cell no longer
    // on screen, would leave the buying state and the loading screen on.
    setBuying(false);
    hideBuyLoadingScreen();
    // The download is matched by getRealId(), while the map below is given getId(). The two aren't
    // interchangeable.
    if (!item || !downloader || downloader->getItemId() != item->getRealId())
        return;
    // A discount decoration isn't placed from here: the cell is refreshed, and neither the map nor
    // the shop window is touched.
    if (ShopConfigImp::sharedConfigImp()->isDiscountDeco(item->getId()))
        return setModel();
    GameScene* const farm = GameScene::sharedInstance();
    GameMap* const map = farm ? farm->getGameMapLayer() : nullptr;
    if (!isRunning() || !map)
        return;

    CQMEventCenter* const events = getApp()->getEventCenter();
    // Listeners are sent back to the normal state before any map switch, so the old mode isn't
    // carried over to the other map.
    events->sigMapStateChanged(GameMapState_normal);
    CSceneManager* const scenes = controllers()->getSceneManager();
    const MapType wanted = item->isInWaterMap() ? WaterMap : MainMap;
    if (wanted != scenes->getCurrentMap())
        scenes->switchToMap(wanted);

    const int state = placingState(*item);
    // Seeds are checked first because their type isn't in the placing table. They would otherwise
    // count as an item with nothing to place.
    if (item->getType() == "seeds")
    {
        map->setSelectedItemId(item->getId());
        startPlanting(*map);
    }
    else if (state != GameMapState_normal)
    {
        // Clears what is still floating from an earlier choice before the new item is selected.
        // The state goes out last, so listeners find the new id already set.
        map->removeFloatingObj();
        map->setSelectedItemId(item->getId());
        events->sigMapStateChanged(state);
    }
    // Runs for an item with nothing to place as well: its state is normal, both branches are
    // skipped and just the shop closes.
    farm->closeShopLayer();
}

void ShopCell::zipDownloadFailure(CResourceDownloadManager*)
{
    // As on success, this precedes the early return, so the player isn't left behind a loading
    // screen when no alert can be shown.
    setBuying(false);
    hideBuyLoadingScreen();
    ShopLayer* const window = getShopLayer();
    if (!isRunning() || !window)
        return;
    const auto alert = engine::Ref<QMAlertWindow>::adopt(
        new QMAlertWindow(Zentik::localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this, Zentik::localized("RETRY"),
                          Zentik::localized("cancel"), nullptr, false, false));
    // The alert hangs on the shop window and not on the cell, so it is drawn with the window.
    window->addChild(alert, aboveWindow, downloadFailedTag);
}
