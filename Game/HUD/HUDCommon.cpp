/*
 * Answers the HUD's recurring questions by asking the session, the controllers and the application
 * afresh on each call. Nothing is cached here, so an answer may change between two calls, for
 * instance when a fishing trip begins.
 */
#include "Game/HUD/HUDCommon.h"

#include "Engine/Scene/Node.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Session/Application/GameApplication.h"

bool hud::isFishing()
{
    return controllers()->getFishingController()->getContext()->getIsInFishingScene();
}

// Visiting a neighbour, visiting a stranger and fishing all count, so a false result means that
// the player is on a farm of their own.
bool hud::isVisit()
{
    const GlobalData* const session = GlobalData::instance();
    return session->isNeighbor() || session->isStranger() || isFishing();
}

bool hud::isOnWater()
{
    return controllers()->getSceneManager()->getCurrentMap() == WaterMap;
}

bool hud::isInGuide()
{
    return CGuideService::sharedInstance()->isInGuideMode();
}

int hud::playerLevel()
{
    return GlobalData::instance()->getPlayerData()->getLevel();
}

Zentik::CTextureManager* hud::textures()
{
    return getApp()->getTextureManager();
}

float hud::adjusted(float designPoints)
{
    return getApp()->getGraphicsContext()->adjustedScale(designPoints);
}

float hud::roundedCorner()
{
    return static_cast<float>(getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset());
}

void hud::show(engine::Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}
