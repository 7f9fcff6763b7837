/*
 * Spreads the news that roads, ponds or other landscape have changed. A confirmed set of pieces
 * goes through confirmTempRoadsPonds to delayPostLspChanged, which waits a moment and then calls
 * onLandscapeChanged. That last method refreshes the road charm points, recounts charm where it
 * applies, and then tells the event center and the road controller.
 */
#include "Game/Map/GameMap.h"

#include "Game/Application/GameApplication.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/Map/FarmCharm.h"
#include "Game/Map/Roads/RoadController.h"

// The order matters to listeners: the charm update and count are called before the event goes out,
// so a handler that reads them does so after both calls.
void GameMap::onLandscapeChanged()
{
    CGameMapHelper::updateAllRoadCharmPoint(0);
    // Charm is counted only in the default scene and on the player's own farm. The scene is tested
    // first, so in other scenes GlobalData isn't asked at all.
    if (m_ownerScene == SceneTypeDefault && GlobalData::instance()->isMyFarm())
        countCharm(m_objects);
    // Listeners must match both strings, "default" and "lsp", exactly as written here.
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "lsp"));
    RoadController::sharedInstance()->publishLandscapeChanged(false);
}

// Each call starts a sequence of its own and nothing merges them: two calls 0.05 seconds apart
// lead to two runs of onLandscapeChanged, each about 0.1 seconds after its call.
void GameMap::delayPostLspChanged()
{
    constexpr float seconds = 0.1f;
    // The callback holds a plain this pointer, so the map must still exist when the delay ends.
    // Running the action on the map itself ties the two together.
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &GameMap::onLandscapeChanged})}));
}

// The pieces are only tested for being empty, and none is read or changed. Three confirmed pieces
// give one delayed notice, not three, while a refusal or an empty list gives none.
void GameMap::confirmTempRoadsPonds(const std::vector<AreaBase*>& pieces, bool confirmed)
{
    if (confirmed && !pieces.empty())
        delayPostLspChanged();
}
