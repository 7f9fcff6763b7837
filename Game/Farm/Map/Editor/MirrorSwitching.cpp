/*
 * Decides whether a fetched layout can go on the farm, and makes the change. Replies for the list
 * of layouts and for the editor's panel both pass hasLayoutConflict and, without a conflict, lead
 * to switchToLayout. With one, the list opens the layout in the editor, while the panel tests one
 * more layout before it gives up with an alert.
 */
#include "Game/Farm/Map/Editor/MirrorSwitching.h"

#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/MirrorRequests.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Tip/HudTip.h"

#include <cstdlib>
#include <set>

using Zentik::DataMembers;
using Zentik::IDataObject;
using namespace MapEditor;

namespace
{
constexpr int farmOnScreen = 0;
}

// Collects the ids that "map" places on the main land, then looks for them in the hub of "house";
// an object in both is a conflict. If 41 is on the main land and 57 elsewhere, a hub with 57
// passes and one with 41 doesn't.
bool hasLayoutConflict(IDataObject* layout)
{
    std::set<int> placed;
    for (const auto [objectId, place] : DataMembers(Zentik::getMember(layout, "map")))
        if (place && MapPosition(place->tryGetInt32("x", 0), place->tryGetInt32("y", 0)).isOnMainLand())
            placed.insert(std::atoi(objectId));
    for (const auto [objectId, value] : DataMembers(Zentik::getMember(Zentik::getMember(layout, "house"), "hub")))
        if (placed.count(std::atoi(objectId)))
            return true;
    return false;
}

bool switchToLayout(int layout, bool leavesFarm)
{
    GlobalData* const data = GlobalData::instance();
    EventReactController::sharedInstance()->mapEditbegan();
    // Runs while the old layout is still the current one; the id changes just below.
    QMGameStateManager::sharedManager()->postActions(true);
    const int before = data->getCurrentMapMirror(farmOnScreen);
    data->setCurrentMapMirror(layout, farmOnScreen);
    const bool isSecondFarm = isOnSecondFarm() && !data->isNeighbor();
    if (isSecondFarm)
        data->setScene2MirrorChange(layout);
    else
        data->setScene1MirrorChange(layout);
    GameScene* const farm = GameScene::sharedInstance();
    if (leavesFarm)
        farm->willFastSwitchExit();
    controllers()->save();
    if (isSecondFarm)
        getApp()->startSecondFarmLoad();
    else
        getApp()->startLightLoad(false);
    // Once loading has begun, the new id stays. If it hasn't, the steps below put back the old id,
    // set the scene's change to 0 and end the edit.
    if (getApp()->isOnLoading())
        return true;

    // Else the next save would go to a layout that isn't on the farm.
    data->setCurrentMapMirror(before, farmOnScreen);
    if (isSecondFarm)
        data->setScene2MirrorChange(0);
    else
        data->setScene1MirrorChange(0);
    EventReactController::sharedInstance()->mapEditEnded();
    if (!leavesFarm)
        return false;
    // Completes the exit begun above and enters again, so that the farm isn't left halfway out.
    farm->hasFastSwitchExit();
    farm->willFastSwitchEnter();
    farm->hasFastSwitchEnter();
    return false;
}

// From the list of layouts

void MapEditChooseMirror::parseOtherMirrorRetDatas(IDataObject* data, int mirrorId)
{
    GameMap* const map = mapOnScreen();
    if (!data || !map || map->getState() == GameMapState_mapEdit)
        return;
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_mapEdit);
    if (const engine::Ref<GameMapEditLayer> editor{map->getMapEditLayer()})
        editor->initFromOtherMirror(data, mirrorId);
    GameScene::sharedInstance()->closeMapChooseMirrorLayer();
}

void MapEditChooseMirror::parseCheckIfHasTempData(IDataObject* data, int mirrorId)
{
    if (!data)
        return;
    if (!hasLayoutConflict(data))
    {
        switchToLayout(mirrorId, true);
        return;
    }
    // The same reply then fills the editor, with no second request.
    showFarmTip(Zentik::localized("mirror_cannot_use"));
    parseOtherMirrorRetDatas(data, mirrorId);
}

// From the editor, which could not sort out what collides in this one

void MapEditPanel::parseCheckIfHasTempData(IDataObject* data, int mirrorId)
{
    if (!data)
        return;
    if (!hasLayoutConflict(data))
    {
        switchToLayout(mirrorId, false);
        return;
    }
    // The current layout doesn't change during the tests, so this is the same on each pass and
    // ends the chain. If nextLayout goes from 1 to 2 to 3 and 1 is current, a conflict in 2 asks
    // for 3, and a conflict in 3 shows the alert.
    const int last = nextLayout(nextLayout(GlobalData::instance()->getCurrentMapMirror(farmOnScreen)));
    if (mirrorId != last)
        return QMGameStateController::instance()->syncWebService(new CheckMirrorData(last, this));
    QMAlertWindow::Show(0, Zentik::localized("mirror_change_failed"), nullptr, Zentik::localized("OK"),
                        Zentik::localized("cancel"));
}
