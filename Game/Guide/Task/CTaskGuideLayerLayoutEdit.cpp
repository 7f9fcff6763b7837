/*
 * Guides for laying out the farm, above all the one for a new plot. updatePlow() chooses where the
 * plot will appear, moves the camera, waits at the tools menu and then points at the plow menu.
 * The place comes from the sub-task's data if it names one, and otherwise from the first free spot
 * in a fixed column. The remaining handlers run NOT_BUILT_YET.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Map/GameMap.h"
#include "Game/Task/CTaskService.h"
#include "Game/Task/Story/TaskData.h"

#include <cstdio>

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr int firstPlotStory = 90002;
}
#include "Game/Map/MapPosition.h"

bool CTaskGuideLayer::isCollision(int, int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Ignores the position passed in and gives a default MapPosition.
MapPosition CTaskGuideLayer::getEmptyPlace(const MapPosition&)
{
    NOT_BUILT_YET;
    return {};
}

// Takes the plot's place from the "location" of the sub-task. False means that nothing was changed
// and the caller must choose a place.
bool CTaskGuideLayer::checkGuideAreabaseInitServerPos()
{
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    const TaskData* const story = CTaskService::instance()->getStoryData(m_nStoryId);
    // Sub-task ids count from 1 and the data from 0: id 1 reads entry 0. An id of 0 or less is
    // refused before the cast, which would turn it into a huge index.
    const SubTaskData* const subTask =
        story && m_iSubTaskId > 0 ? story->getSubTaskData(static_cast<unsigned>(m_iSubTaskId - 1)) : nullptr;
    int x = 0;
    int y = 0;
    // Both numbers are needed: "16,24" gives x 16 and y 24, while "16" alone or an empty text
    // fails.
    if (!map || !subTask || std::sscanf(subTask->getStringValue("location"), "%d,%d", &x, &y) != 2)
        return false;
    map->setTaskGuideBuyAreaBaseInitServerPos(static_cast<float>(x), static_cast<float>(y));
    map->resetFloatingAreaBaseInitPos();
    return true;
}

void CTaskGuideLayer::updatePlow()
{
    switch (m_nStep)
    {
    case 0:
        ++m_nStep;
        // In the first sub-task of this story the tools button is shown and the shop button
        // hidden, leaving the tools as the way on.
        if (HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
            hud && m_nStoryId == firstPlotStory && m_iSubTaskId == 1)
        {
            hud->setToolsBtnVisible(true);
            hud->setShopBtnVisible(false);
        }
        // Done before the camera moves, so the place is already set when the player opens the
        // menu.
        if (!checkGuideAreabaseInitServerPos())
            placeNextPlot();
        return GameUtil::gameSceneMoveToMapPos({16, 24}, {0.5f, 0.5f},
                                               getApp()->getGraphicsContext()->adjustedScale(0.8f), moveSeconds,
                                               {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
        ++m_nStep;
        focusToolsMenu();
        // Step 3 lasts until this condition moves the guide on to step 4.
        return scheduleWait(&CTaskGuideLayer::scheduleForHUDToolsFolding);
    // Ends with closeGuide() and not dismiss(): the steps stop and map touches are unlocked, but
    // the layer stays in the scene.
    case 4:
        focusPlowMenu();
        if (m_nStoryId == firstPlotStory)
            setFocusPlowConfirmBtn(true);
        // The hand stays until the player touches anything.
        return closeGuide();
    default:
        return;
    }
}

/// Beside the plots that are there.
void CTaskGuideLayer::placeNextPlot()
{
    // Tests the cells in rows 19, 23, 27 and 31 of this column and takes the first empty one. The
    // position passed on is 4 further both ways: if row 19 is taken and 23 is free, it is 23, 27.
    // With all four taken the position stays as it was.
    constexpr int column = 19;
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    if (!map)
        return;
    for (const int row : {19, 23, 27, 31})
        if (!map->getObjInHashMap(column, row))
            return map->setFloatingAreaBaseInitPos({column + 4, static_cast<float>(row + 4)});
}

void CTaskGuideLayer::updateRemoveItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateMoveItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFilpItemStep(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusOnMovePosition()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showCurTaskDetailLayer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateAutoShowDetail()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateBuyRoads()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateExpandSFTile()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTodoGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusExpandButton()
{
    NOT_BUILT_YET;
}
