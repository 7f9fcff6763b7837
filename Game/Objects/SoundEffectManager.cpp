/*
 * Keeps a list of farm objects and, every two minutes while on stage, draws one at random and
 * plays the sound listed for its item id. The timer goes through playSpecificSound, which outside
 * callers can also use, so both share one memory of the last object and its time. The list holds
 * strong references, so objects stay alive until they are removed or the farm is left. The random
 * animal sound at the end uses neither the list nor that memory.
 */
#include "Game/Objects/SoundEffectManager.h"

#include "Engine/Platform/Random.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <iterator>

namespace
{
constexpr float secondsBetweenSounds = 120;
constexpr double secondsOfSilence = 30; ///< of one object

// Looked up by item id, and several ids may share a file. An id without a row stays silent.
constexpr struct
{
    int item;
    const char* file;
} sounds[] = {{5, "animals_cow.mp3"},
              {11, "animals_chicken.mp3"},
              {30118, "animals_chicken.mp3"},
              {36, "animals_sheep.mp3"},
              {9501, "animals_pig.mp3"},
              {20037, "animals_goat.mp3"},
              {20112, "animals_buffalo_cattle.mp3"},
              {30129, "animals_buffalo_cattle.mp3"},
              {200352, "animals_buffalo_cattle.mp3"},
              {30132, "animals_goose.mp3"},
              {40003, "animals_duck.mp3"},
              {40005, "animals_duck.mp3"},
              {41028, "panda_basket.mp3"},
              {41046, "seagull.mp3"},
              {52000, "animals_horse.mp3"}};

constexpr const char* animalSounds[] = {"animals_cow.mp3",     "animals_goat.mp3",  "animals_goose.mp3",
                                        "animals_chicken.mp3", "animals_horse.mp3", "animals_pig.mp3",
                                        "animals_sheep.mp3"};

// The count must not be zero, as the remainder would be undefined. Casting first keeps the index
// in range even for a negative draw. A draw of 23 with 7 entries gives 2.
size_t drawIndex(size_t count)
{
    return static_cast<size_t>(engine::Random::next()) % count;
}

void report(const char* message)
{
    Zentik::getEngine()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", message);
}
}

SoundEffectManager* SoundEffectManager::sharedInstance()
{
    static SoundEffectManager* const manager = new SoundEffectManager;
    return manager;
}

SoundEffectManager::SoundEffectManager()
{
    report("SoundEffectManager::SoundEffectManager");
}

SoundEffectManager::~SoundEffectManager()
{
    report("SoundEffectManager::~SoundEffectManager");
}

void SoundEffectManager::onEnter()
{
    Layer::onEnter();
    // Each time anew: a HUD that goes ends the timers of all its nodes.
    schedule({this, &SoundEffectManager::playRandomSound}, secondsBetweenSounds);
}

// Duplicates are kept: an object added twice is drawn twice as often and needs two removals.
void SoundEffectManager::addSoundObject(AreaBase* object)
{
    if (object)
        m_objects.emplace_back(object);
}

void SoundEffectManager::removeSoundObject(AreaBase* object)
{
    const auto found = std::find(m_objects.begin(), m_objects.end(), object);
    if (found != m_objects.end())
        m_objects.erase(found);
}

bool SoundEffectManager::containsSoundObject(AreaBase* object) const
{
    return std::find(m_objects.begin(), m_objects.end(), object) != m_objects.end();
}

void SoundEffectManager::playSpecificSound(AreaBase* object)
{
    // The timer is asked last because asking also records the object, which an unregistered one
    // must not do.
    if (!containsSoundObject(object) || !checkSoundTimer(object))
        return;
    for (const auto& [item, file] : sounds)
        if (item == object->getId())
            return playSound(file);
}

void SoundEffectManager::playRandomSound(float)
{
    // The empty list is handled before the draw, which would otherwise divide by zero.
    AreaBase* const object = m_objects.empty() ? nullptr : m_objects[drawIndex(m_objects.size())].get();
    if (object && !object->getHide()) // else it lives on the farm that the player has left
        playSpecificSound(object);
}

// Remembers only the latest object. One that sounded at 100 is refused at 130 and allowed at 131,
// but another object in between frees it at once. A refusal leaves the time alone, so repeated
// taps don't prolong the silence.
bool SoundEffectManager::checkSoundTimer(AreaBase* object)
{
    const double now = QMGameStateController::getServerTime();
    if (m_lastObject.get() == object && now - m_lastTime <= secondsOfSilence)
        return false;
    m_lastObject = object;
    m_lastTime = now;
    return true;
}

void SoundEffectManager::invalidate(SceneType scene)
{
    m_lastObject = nullptr;
    if (!GlobalData::instance()->getFastSwitch())
        return m_objects.clear();
    // With fast switching, objects of other scenes keep their places in order, and only those of
    // the scene being left are erased.
    const auto stays = [scene](const engine::Ref<AreaBase>& object) { return object->getOwnerScene() != scene; };
    m_objects.erase(std::stable_partition(m_objects.begin(), m_objects.end(), stays), m_objects.end());
}

void playRandomEffect()
{
    playSound(animalSounds[drawIndex(std::size(animalSounds))]);
}

static const auto binding = engine::ScriptGlobals("Game").function("playRandomEffect", &playRandomEffect);
