#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void sceneMoveToNode(engine::Node*, float, float, float, float, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::sceneMoveToPosition(const engine::Point&, float, float, float, float, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::gameSceneMoveToMapPos(const engine::Point&, const engine::Point&, float, float,
                                     const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::gameSceneMoveToMapCenter()
{
    NOT_BUILT_YET;
}

void GameUtil::saveSceneStatus()
{
    NOT_BUILT_YET;
}

void GameUtil::restoreSceneStatus(float)
{
    NOT_BUILT_YET;
}

void GameUtil::adjustPanZoomLayerMinScale()
{
    NOT_BUILT_YET;
}

void GameUtil::recoverPanZoomLayerScale()
{
    NOT_BUILT_YET;
}

void GameUtil::createCaptureImage(const std::string&, float)
{
    NOT_BUILT_YET;
}

void GameUtil::changeMapStatus(int)
{
    NOT_BUILT_YET;
}

void GameUtil::publishGameMapStateEvent(int)
{
    NOT_BUILT_YET;
}

void GameUtil::gShowHUDLayer(bool)
{
    NOT_BUILT_YET;
}
