/*
 * Points the player at objects on the map with arrows and register effects. One arrow sprite is
 * shared by all targets: showing it on an object first takes it off the previous one, and a timer
 * removes it after a short while. The search for a missing material's producer ends in that shared
 * arrow, whereas animal nests show a touch arrow of their own. Register effects go to the objects
 * the helper lists and then to the Lua controllers.
 */
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::Point;

namespace
{
// An object can be one of two unrelated machine types, so both casts are tried. A null object or
// one of another type fails both and gives false.
bool acceptsAnimal(AreaBase* object, int animalId)
{
    auto* const machine = dynamic_cast<NewMachine*>(object);
    auto* const producer = dynamic_cast<MakerUI*>(object);
    return (producer && producer->canAnimalBeAdded(animalId)) || (machine && machine->canAnimalBeAdded(animalId));
}

/// What scripts and outer buildings show in the register state, too.
void tellScriptsOfRegisterFx(const std::string& action)
{
    CLuaHelper::Values results;
    CLuaHelper::dispatch("vavuzu/controller.lua", "vavuzu_" + action, "default", {}, results, 0);
    // The first controller is told in every scene, the cruise and garden ones just on the second
    // farm. For showRegisterFx the garden function called is garden_showRegisterFx.
    if (currentScene() != SceneTypeSecondFarm)
        return;
    CLuaHelper::dispatch("cruises/controller.lua", "cruisers_" + action, "default", {}, results, 0);
    CLuaHelper::dispatch("garden/controller.lua", "garden_" + action, "default", {}, results, 0);
}
}

// A null target leaves the present arrow alone. So does a repeated call for the same target, which
// does not restart the 2 seconds either.
void GameMap::showAreaBaseArrow(AreaBase* target)
{
    constexpr int order = 999;
    constexpr float shownFor = 2; ///< seconds
    constexpr float bobTime = 0.4f;
    constexpr float bobRate = 3;
    if (!target || target == m_arrowTarget)
        return;
    hideAreaBaseArrow();
    if (!m_areaBaseArrow)
    {
        // Created on first use and kept in the member, so that it can be moved from target to
        // target. The anchor at its bottom middle makes it stand on the height set below.
        m_areaBaseArrow = getApp()->getTextureManager()->spriteWithFrameNameSafe("image_arrows.png");
        m_areaBaseArrow->setAnchorPoint(Point(0.5f, 0));
    }
    m_arrowTarget = target;
    scheduleOnce({this, &GameMap::autoHideAreaBaseArrow}, shownFor);

    m_areaBaseArrow->setPosition(0, target->getBaseSpriteSize().height);
    target->addChild(m_areaBaseArrow, order, MapObjectTag::mapArrow);
    // One rise and fall takes 0.4 + 0.4 = 0.8 seconds, so the arrow bobs two and a half times
    // before the timer hides it.
    auto* const up = engine::Ease::create(engine::MoveBy::create(bobTime, Point(0, 10)), engine::Curve::Out, bobRate);
    m_areaBaseArrow->runAction(engine::RepeatForever::create(engine::Sequence::create({up, up->reverse()})));
}

void GameMap::hideAreaBaseArrow()
{
    // Without this, the timer started for an earlier target would remove the next arrow too soon.
    // Clearing the target below lets the same object be pointed at again.
    unschedule({this, &GameMap::autoHideAreaBaseArrow});
    if (m_areaBaseArrow)
        m_areaBaseArrow->removeFromParent();
    m_arrowTarget = nullptr;
}

void GameMap::autoHideAreaBaseArrow(float)
{
    hideAreaBaseArrow();
}

// Finds the object nearest to the given one that produces the missing item. Nothing happens if the
// item is unknown or the configuration has this guide switched off.
void GameMap::showMaterialNotEnoughTipArrow(AreaBase* near, int itemId)
{
    constexpr int farthest = 99999; ///< squared tiles
    GlobalData* const data = GlobalData::instance();
    StoreData* const material = data->getStoreData(itemId);
    if (!near || !material || !data->getConfigData()->getNeedGuideMaterial())
        return;
    const std::vector<int>* const producers = data->getMapData(0)->getOidListOfId(material->getProducer());
    if (!producers)
        return;

    AreaBase* nearest = nullptr;
    int best = farthest;
    for (const int objectId : *producers)
    {
        // Ids without a live object are skipped instead of having one created, and so are objects
        // in the warehouse, which have no place on the map to point at.
        AreaBase* const object = AreaBaseManager::sharedInstance(m_ownerScene)->getAreaBaseWithoutCreating(objectId);
        if (!object || object->m_areaData->isInWarehouse())
            continue;
        const int x = object->m_areaData->getPosX() - near->m_areaData->getPosX();
        const int y = object->m_areaData->getPosY() - near->m_areaData->getPosY();
        // Squares order the same way as real distances, so no root is needed: 3 tiles by 4 gives
        // 25. On a tie the earlier object stays.
        const int distance = x * x + y * y;
        if (distance >= best)
            continue;
        best = distance;
        nearest = object;
    }
    showAreaBaseArrow(nearest);
}

// Takes the first fitting object in m_objects, not the nearest. A nest must accept the animal and
// have room, so one holding 5 of 5 is passed over. With show false the same search selects the
// nest whose arrow is removed.
void GameMap::moveToAndShowArrowToAnimalNest(int animalItemId, bool show)
{
    const auto nest =
        std::find_if(m_objects.begin(), m_objects.end(),
                     [animalItemId](AreaBase* object)
                     {
                         const AreaData* const record = object->m_areaData;
                         return acceptsAnimal(object, animalItemId) && record->getAnimals() < record->getMaxAnimals();
                     });
    if (nest == m_objects.end())
        return;
    if (!show)
        return (*nest)->removeTouchArrow();
    sceneMoveToNode(*nest, 0.5f, 0.5f, 0.5f, 0);
    (*nest)->showTouchArrow();
}

void GameMap::showRegisterFx()
{
    std::vector<AreaBase*> objects;
    CGameMapHelper::getRegisterTargets(objects);
    for (AreaBase* const object : objects)
        object->showRegisterFx();
    tellScriptsOfRegisterFx("showRegisterFx");
}

void GameMap::hideRegisterFx()
{
    // The targets come from a different helper call than in showRegisterFx, so the two lists need
    // not hold the same objects.
    std::vector<AreaBase*> objects;
    CGameMapHelper::getUnregisterTargets(objects);
    for (AreaBase* const object : objects)
        object->hideRegisterFx();
    tellScriptsOfRegisterFx("hideRegisterFx");
}
