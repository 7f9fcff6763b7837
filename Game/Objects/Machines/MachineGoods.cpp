/*
 * Translates between ids and the numbers by which a producer counts them, and holds the steps that
 * several kinds of machine share: storing a choice, marking a large order and opening the
 * selector. The translation rests on one lookup that absorbs missing lists and bad places, so the
 * functions above it need few checks.
 */
#include "Game/Objects/Machines/MachineGoods.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <cstdlib>

std::string MachineGoods::idAt(const engine::Array* ids, int index)
{
    // An entry that isn't text is treated like a missing one.
    const bool isThere = ids && index >= 0 && index < ids->count();
    const auto* const id = isThere ? dynamic_cast<engine::String*>(ids->objectAtIndex(index)) : nullptr;
    return id ? id->text() : "";
}

int MachineGoods::numberOf(const engine::Array* ids, const std::string& id)
{
    // Numbers start at 1 so that 0 is free to mean "not found": in a list of "501" and "502", the
    // id "502" has number 2.
    for (int index = 0; ids && index < ids->count(); ++index)
        if (idAt(ids, index) == id)
            return index + 1;
    return 0;
}

std::vector<std::string> MachineGoods::readNumbers(engine::Array* saved, const engine::Array* ids)
{
    std::vector<std::string> numbers;
    // The place is the count of numbers found so far. Either it grows or the list shrinks, so the
    // loop ends. With "7", "9", "8" saved and "7", "8" listed, "9" is removed, "8" moves up to its
    // place, and the result is "1", "2".
    while (saved && static_cast<int>(numbers.size()) < saved->count())
    {
        const int place = static_cast<int>(numbers.size());
        if (const int number = numberOf(ids, idAt(saved, place)))
            numbers.push_back(std::to_string(number));
        else
            saved->removeAt(place);
    }
    return numbers;
}

void MachineGoods::addPlaceWhileMoving(engine::Dictionary* parameters, MakerUI* producer)
{
    GameMap* const map = mapOf(producer);
    // Nothing is added unless this very producer is the one being moved.
    if (!producer->isAutomationEnabled() || !map || map->getMovingObj() != producer)
        return;
    const MapPosition place = producer->getPosAtServerMap();
    parameters->setObject(engine::String::create(std::to_string(place.x)), "x");
    parameters->setObject(engine::String::create(std::to_string(place.y)), "y");
    parameters->setObject(engine::String::create(std::to_string(producer->m_areaData->getFlipped())), "flip");
}

void MachineGoods::saveChoice(AreaData* record, int index, const std::string& material)
{
    const std::string key = MapPosition(record->getPosX(), record->getPosY()).optionKey();
    engine::UserDefaults::instance()->setInt(key.c_str(), index);
    // The material is kept as a number here, while the action below sends it as text.
    record->setIntValue("current_raw_materials", std::atoi(material.c_str())); // for when it comes out of a warehouse
    QMGameStateController::instance()->saveAction(record, "objects", "select_raw_material",
                                                  actionParameters({{"current_raw_materials", material}}), 0, 1, true);
}

void MachineGoods::addBatchBadge(engine::Node* picture)
{
    constexpr float seconds = 1.2f;
    const float density = engine::Director::instance()->getContentScaleFactor();
    // The scale cancels the content scale factor: at a factor of 2 it is 0.5, and on an iPad 0.25.
    const float scale =
        (getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad ? 0.5f : 1) / density;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    engine::Sprite* const badge = textures->spriteWithFrameNameSafe("Batch_panel6.png");
    engine::Sprite* const sign = textures->spriteWithFrameNameSafe("Batch_panel6_0.png");
    const engine::Size size = badge->getContentSize();
    const engine::Size machine = picture->getContentSize();
    sign->setPosition(size.width * 0.45f, size.height * 0.6f);
    badge->addChild(sign);
    badge->setScale(scale);
    badge->setAnchorPoint({0.5f, 0});
    // For a picture 100 high, a badge 40 high and a factor of 2, the badge's foot is at 120 - 10 =
    // 110.
    badge->setPosition(machine.width * 0.5f, machine.height * 1.2f - size.height * 0.5f / density);
    // Growing and bobbing are separate endless actions that run side by side. Each one ends where
    // it began, so the badge doesn't drift.
    badge->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::ScaleTo::create(seconds, scale * 1.4f, scale * 1.4f),
                                  engine::ScaleTo::create(seconds, scale, scale)})));
    badge->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::MoveBy::create(seconds, {0, 10}), engine::MoveBy::create(seconds, {0, -10})})));
    picture->removeChildByTag(MapObjectTag::bubble);
    picture->addChild(badge, BIG_ZORDER, MapObjectTag::bubble);
}

void MachineGoods::showSelector(MachineProductSelector* panel)
{
    constexpr int zOrder = 10;
    if (!panel)
        return;
    GameScene* const scene = GameScene::sharedInstance();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    // The tag ties both calls together: removing by it first keeps a single panel open.
    scene->removeChildByTag(MachineProductSelector::panelTag);
    scene->addChild(panel, zOrder, MachineProductSelector::panelTag);
}
