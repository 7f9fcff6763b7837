/*
 * Brings the charm of the farm up to date after roads, ponds or other landscape have changed, and
 * then tells listeners. Changes should come through delayPostLspChanged(), which gathers them for
 * a moment before onLandscapeChanged() does the work.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/FarmCharm.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Session/Application/GameApplication.h"

void GameMap::onLandscapeChanged()
{
    CGameMapHelper::updateAllRoadCharmPoint(0);
    // Bases, whose parts give more, are found only on the farm that shows.
    if (m_ownerScene == SceneTypeDefault && GlobalData::instance()->isMyFarm() && !getHide())
        countCharm(m_objects);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "lsp"));
    RoadController::sharedInstance()->publishLandscapeChanged(false);
}

/// Whatever comes and goes at the same time is counted once.
void GameMap::delayPostLspChanged()
{
    constexpr float seconds = 0.1f;
    constexpr int countingTag = 20161;
    // The tagged action itself marks a count as pending. Ten changes within 0.1 seconds start one
    // action, and its count, made at the end, sees them all. Once it has run, the next change
    // starts another.
    if (actionByTag(countingTag))
        return;
    engine::Action* const counting = engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &GameMap::onLandscapeChanged})});
    counting->setTag(countingTag);
    runAction(counting);
}

void GameMap::confirmTempRoadsPonds(const std::vector<AreaBase*>& pieces, bool confirmed)
{
    if (confirmed && !pieces.empty())
        delayPostLspChanged();
}
