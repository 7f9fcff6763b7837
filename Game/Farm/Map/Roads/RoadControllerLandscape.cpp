/*
 * Adds up the farm's landscape value from the gallery's points and the visible areas that receive
 * landscape, and reports a changed total. publishLandscapeChanged gets the total through
 * getlandscapeValue, compares it with m_lastLandscapeValue, then raises the event unless silent
 * and sends a signed request. forgetReportedLandscape shares that field: its -1 makes the next
 * total differ, so it goes out again.
 */
#include "Game/Farm/Map/Roads/RoadController.h"

#include "Engine/Platform/Clock.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/Roads/RequestUpdateLsp.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/Md5.h"

#include <algorithm>

int RoadController::getExtralLanscape()
{
    return CLuaHelper::askInt("gallery/controller.lua", "gallery_getLasPtsByGalleryPts");
}

int RoadController::getlandscapeValue()
{
    int count = 0;
    int value = 0;
    getRoadCountAndLandscape(count, value);
    return value;
}

void RoadController::getRoadCountAndLandscape(int& count, int& value)
{
    // The value starts anew from the gallery's share, but count goes on from what the caller
    // passed in, so callers must zero it first.
    value = getExtralLanscape();
    std::vector<AreaBase*> receivers;
    AreaBaseManager::sharedInstance(SceneTypeNull)->getLandscapeAreaBases(receivers);
    for (const AreaBase* const receiver : receivers)
    {
        if (!receiver->isVisible())
            continue;
        ++count;
        // Landscape above an area's own limit is lost: 120 received with a limit of 100 adds 100.
        value += std::min(receiver->getReceivedLandscape(), receiver->getLandscapeLimit());
    }
}

void RoadController::publishLandscapeChanged(bool silent)
{
    if (currentScene() != SceneTypeDefault || !GlobalData::instance()->isMyFarm())
        return;
    const int landscape = getlandscapeValue();
    if (landscape == m_lastLandscapeValue)
        return;
    if (!silent)
        getApp()->getEventCenter()->sigLandscapeChanged();
    // Remembered without waiting for an answer; an unchanged total then stops at the comparison
    // above.
    m_lastLandscapeValue = landscape;

    GlobalData* const data = GlobalData::instance();
    const std::string time = std::to_string(engine::Clock::milliseconds());
    const std::string value = std::to_string(landscape);
    // The hash covers the same time and value strings that the request carries, so they are made
    // once and used for both.
    const std::string sign = Zentik::md5Hex(time + data->getPlayerData()->getUid() + value + data->getUserHH());
    QMGameStateController::instance()->syncWebService(new RequestUpdateLsp(value.c_str(), sign.c_str(), time.c_str()));
}
