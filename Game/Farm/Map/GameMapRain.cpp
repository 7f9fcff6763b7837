/*
 * Starts rain on the farm, lets the plants gain from it and brings the weather back afterwards.
 * The three entry points differ in what they check and save, but all end in applyRainOnMap, which
 * grows the plants, sets weather and sound, and schedules rainMapObjects. m_rainItem links these
 * steps: it is set before the plants grow and cleared once the delayed step has read it.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Weather/WeatherLayer.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using engine::Dictionary;
using engine::String;

namespace
{
// These are item ids, compared with getId() to pick the duration, weather and sound.
constexpr int lightRain = 7;
constexpr int heavyRain = 30023;
constexpr int rainbowRain = 30024;

WeatherLayer& weather()
{
    return *Zentik::CSingleton<WeatherLayer>::instance();
}

bool isPlant(const AreaBase* object)
{
    const std::string type = object->m_areaData->getType();
    return type == "seeds" || type == "trees";
}
}

int GameMap::canPerformRain()
{
    const std::string present = weather().getType();
    // The weather is tested before the plants, so during other weather the answer is WaitRainOver
    // even if nothing is growing. An empty type counts as normal.
    if (!present.empty() && present != "NormalDay")
        return WaitRainOver;
    const bool isGrowing =
        std::ranges::any_of(m_objects, [](AreaBase* object)
                            { return isPlant(object) && object->remainingProcessingTimeInPercentage() < 100; });
    return isGrowing ? OKForRain : NoNeedRain;
}

bool GameMap::applyRainNormal(StoreData* item, const char* actionType, const char* method, Dictionary* parameters)
{
    // This comes before anything is saved, so a refused rain leaves no record and just shows a
    // tip.
    const int obstacle = canPerformRain();
    if (obstacle != OKForRain)
    {
        showHudTip(Zentik::localized(obstacle == NoNeedRain ? "tip_unable_rain" : "tip_wait_rain_over"));
        return false;
    }
    PiggyBankController::instance()->addPiggyBankDataCommon(nullptr, actionType, method, parameters);
    QMGameStateController::instance()->saveAction(nullptr, actionType, method, parameters, 0, 1, true);
    applyRainOnMap(item);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("fertilize", std::to_string(item->getId()), 1));
    return true;
}

// Unlike applyRainNormal, this does not ask canPerformRain and sends no "fertilize" event, so a
// caller that cares about the present weather must check it beforehand.
void GameMap::applyRain(StoreData* item)
{
    Dictionary* const parameters = Dictionary::create();
    parameters->setObject(String::create(std::to_string(item->getId())), "id");
    parameters->setObject(String::create("automation"), "type");
    parameters->setObject(String::create("Store"), "from");
    PiggyBankController::instance()->addPiggyBankDataCommon(nullptr, "buyoneitem", "spend_rp", parameters);
    QMGameStateController::instance()->saveAction(nullptr, "buyoneitem", "spend_rp", parameters, 0, 1, true);
    applyRainOnMap(item);
}

void GameMap::applyRainforGift(StoreData* item)
{
    Dictionary* const parameters = Dictionary::create();
    parameters->setObject(String::create(std::to_string(item->getId())), "id");
    saveFarmAction("use_gift", parameters);
    applyRainOnMap(item);
}

void GameMap::applyRainOnMap(StoreData* item)
{
    // Must be set before initObjsToRain, which takes the growth percentage from it.
    m_rainItem = item;
    FX::initRainResource();
    GlobalData::instance()->setIsRaining(true);
    // The same delay goes to the plants and to rainMapObjects, so the growth is shown as the
    // scheduled step falls due: 6 seconds for light rain, 8 for the others.
    const float seconds = item->getId() == lightRain ? 6 : 8;
    initObjsToRain(seconds);

    // Stays in use for any item that is neither light nor heavy rain; that last branch sets no
    // sound of its own.
    const char* sound = "thunderrain.mp3";
    if (item->getId() == lightRain)
    {
        weather().addWeatherNode("RainyDayV2", "");
        sound = "smallrain.mp3";
    }
    else if (item->getId() == heavyRain)
    {
        weather().addWeatherNode("CloudyDay", "with_rain");
        sound = "heavyrain.mp3";
    }
    else
    {
        weather().addWeatherNode("CloudyDay", "with_thunder,with_rain");
        weather().addWeatherNode("RainbowDay", "");
    }
    GlobalData::instance()->setWeatherAudioEffect(sound);
    scheduleOnce({this, &GameMap::rainMapObjects}, seconds);
}

/// What grows now gains at once, as the server counts it, and is seen to grow when the rain has fallen.
void GameMap::initObjsToRain(float secondsUntilSeen)
{
    // Plants at 100 percent are passed over, as are objects whose type is neither "seeds" nor
    // "trees".
    for (AreaBase* const object : m_objects)
        if (auto* const plant = isPlant(object) ? dynamic_cast<Plant*>(object) : nullptr;
            plant && plant->remainingProcessingTimeInPercentage() < 100)
        {
            plant->growByPercent(m_rainItem->getPercent());
            plant->showGrowthAfter(secondsUntilSeen);
        }
}

void GameMap::rainMapObjects(float)
{
    if (!m_rainItem)
        return;
    // Read before the item is cleared, since the script call still needs the value.
    const float percent = m_rainItem->getPercent();
    m_rainItem = nullptr;
    getApp()->getLuaService()->executeOnUseRainOnMap(percent);
}

void GameMap::weatherBackToNormal(float)
{
    // If the rainbow item is still set, this call shows the rainbow and leaves the schedule
    // running. Clearing m_rainItem at the end makes the next call, if no new rain has begun,
    // choose "NormalDay" and unschedule itself.
    const bool hasRainbow = m_rainItem && m_rainItem->getId() == rainbowRain;
    if (!hasRainbow)
        unschedule({this, &GameMap::weatherBackToNormal});
    weather().changeWeather(hasRainbow ? "RainbowDay" : "NormalDay", "", false);
    m_rainItem = nullptr;
}
