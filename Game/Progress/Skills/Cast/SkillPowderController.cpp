/*
 * Starts a powder cast at a plot of its own choice. It takes the middle of the window as a tile,
 * looks for the nearest plot that takes powder, brings it into view if needed and puts a
 * SkillPowder view on it. The search measures in tiles, the test for the edge in screen units.
 */
#include "Game/Progress/Skills/Cast/SkillPowderController.h"

#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Cast/SkillPowder.h"
#include "Game/UI/Tip/HudTip.h"

#include <cmath>

namespace
{
MapPosition getMiddleTile(const GameMap& map, const engine::Size& window)
{
    MapAreaBase* const area = map.getMainMapArea();
    // Without a main area the search starts from tile 0, 0 and still finds a plot.
    return area ? area->convertToAbsoluteMap(area->convertToNodeSpace({window.width / 2, window.height / 2}))
                : MapPosition{0, 0};
}

AreaBase* findNearestPlot(const GameMap& map, const MapPosition& middle)
{
    AreaBase* nearest = nullptr;
    float least = 100000;
    for (AreaBase* const object : map.getObjects())
    {
        if (!SkillPowder::takesPowder(object))
            continue;
        const AreaBaseRect place = object->getRect();
        const float distance = std::hypot(static_cast<float>(place.x + place.width / 2 - middle.x),
                                          static_cast<float>(place.y + place.height / 2 - middle.y));
        // Of two plots at the same distance, the first in the map's list stays.
        if (distance >= least)
            continue;
        least = distance;
        nearest = object;
    }
    return nearest;
}

bool isAtEdge(const engine::Point& place, const engine::Size& window)
{
    // The outer 5 percent on each side count as the edge: with a length of 1000, that is below 50
    // or above 950, which includes places off the screen.
    const auto isOutside = [](float value, float length) { return value < 0.05f * length || value > 0.95f * length; };
    return isOutside(place.x, window.width) || isOutside(place.y, window.height);
}
}

SkillPowderController* SkillPowderController::create(engine::Dictionary* output)
{
    return engine::make<SkillPowderController>(output);
}

bool SkillPowderController::init(engine::Dictionary* output)
{
    constexpr float cameraSeconds = 0.3f;
    SkillControllerBase::init(output);
    m_skillId = SkillIdFrugalPowder;
    showFarmTip(Zentik::localized("lab_use_skill_powder_instruct"));

    const GameMap* const map = mapOnScreen();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    AreaBase* const plot = map ? findNearestPlot(*map, getMiddleTile(*map, window)) : nullptr;
    // Having nothing to powder is no failure: the controller exists and the tip is shown, but no
    // view is added.
    if (!plot)
        return true;
    if (isAtEdge(plot->convertToWorldSpace({}), window))
        sceneMoveToNode(plot, 0.5f, 0.5f, cameraSeconds, 0);
    addScreenView(SkillPowder::create(plot, this));
    return true;
}
