/*
 * Gives a piece of the building area its ground picture while it is locked, the place of its
 * wooden board, and the area it belongs to.
 */
#include "Game/Farm/Map/Expansion/BuildingAreaExpandTile.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/OuterMap/TipsBoardGuideLayer.h"
#include "Game/Session/Application/GameApplication.h"

BuildingAreaExpandTile::BuildingAreaExpandTile()
{
    m_width = m_depth = 4;
}

void BuildingAreaExpandTile::initTile()
{
    // Unlocked land gets no cover, so the area below stays visible.
    if (m_isUnlocked)
        return;
    const std::string picture = QMUtils::getAvailableResourcePath("buildingarea/spring_grass_uc.png");
    addGround(getApp()->getTextureManager()->spriteWithFileNameSafe(picture.c_str()));
}

MapPosition BuildingAreaExpandTile::getWoodPanelMapPosition()
{
    constexpr int gridUnit = 4;
    const MapPosition origin = getOriginCell();
    // The last cell inside the piece: from origin 10 with a size of 4 it is 10 + 4 * 4 - 1 = 25 on
    // that axis.
    return {origin.x + m_width * gridUnit - 1, origin.y + m_depth * gridUnit - 1};
}

MapAreaBase* BuildingAreaExpandTile::getParentArea()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getBuildingArea() : nullptr;
}

void BuildingAreaExpandTile::runAfterExpandAnim()
{
    TipsBoardGuideLayer::createTipsBoardGuideLayerIfNeed();
    GameMapExpandTile::runAfterExpandAnim();
}
