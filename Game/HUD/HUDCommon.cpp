#include "Game/HUD/HUDCommon.h"

#include "Engine/Scene/Node.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Guide/CGuideService.h"

bool hud::isFishing()
{
    return controllers()->getFishingController()->getContext()->getIsInFishingScene();
}

bool hud::isVisit()
{
    const GlobalData* const session = GlobalData::instance();
    return session->isNeighbor() || session->isStranger() || isFishing();
}

bool hud::isAtHome()
{
    return controllers()->getSceneManager()->getCurrentScene() == SceneTypeDefault;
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

void hud::show(engine::Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}
