#pragma once

#include "Engine/Base/Object.h"
#include "Game/Farm/Scene/SceneType.h"

#include <string>

/// The tasks that scripts can leave for the time after the next farm switch.
enum SceneSwitchTaskType
{
    kSSTTInvalid = -1,
    kSSTTQuest = 0,
    kSSTTActivity = 1,
    kSSTTStage = 2,
    kSSTTFreeRcItem = 3,
    kSSTTMax = 4
};

struct SceneSwitchTask
{
    int type = kSSTTInvalid;
    std::string text;
};

/// Index of the highest set bit; 0 for 0.
int getIndexOfFisrtOne(int value);

/// Knows the current farm and switches between farms: at once where both are built, else through a load.
class CSceneManager : public engine::Object
{
public:
    /// A mask of 0 or less fits every farm.
    bool isAvailableForScene(int mask, SceneType scene) const;
    bool isAvailableForCurrentScene(int mask) const;
    /// The number of farms, not counting the third one.
    int getSceneCount() const;
    int getSceneIndex(SceneType scene) const;

    /// Another farm loads, or will once all is saved. No second way begins until then.
    bool isOnTheWay() const;
    /// Between home and second farm. False when the player's level is too low for it.
    bool switchScene();
    void switchSceneTo(SceneType scene);
    bool fastSwitchScene();
    void fastSwitchSceneTo(SceneType scene);
    void onSceneSwitched();

    /// The farm the player is on.
    SceneType getCurrentScene() const { return m_currentScene; }
    void setCurrentScene(SceneType scene) { m_currentScene = scene; }
    /// The farm that game code works on.
    SceneType getCurrentWorkingScene() const { return m_workingScene; }
    /// Silent: the scripts don't hear of it.
    void setWorkingScene(SceneType scene, bool silent);
    /// For scripts only.
    SceneType getTargetScene() const { return m_targetScene; }
    void setTargetScene(SceneType scene) { m_targetScene = scene; }
    void setSwitchTask(int type, const char* text);

    // Land and water of the second farm

    MapType getCurrentMap() const;
    void setCurrentMap(MapType map);
    /// Moves the camera there, too.
    void switchToMap(MapType map);
    /// Switches between land and water when the camera has moved to the other.
    void checkToSwitchMap();
    void setResortUnlockStatus(bool unlocked);

protected:
    bool startSceneTransition();
    bool startHideTransition();
    bool startShowTransition();

private:
    /// The home farm and the second farm are each other's.
    SceneType getOtherFarm() const;
    /// At once or by a load. False when the player's level is too low for it.
    bool goTo(SceneType scene);

    SceneType m_currentScene = SceneTypeDefault;
    SceneType m_workingScene = SceneTypeDefault;
    SceneType m_targetScene = SceneTypeNull;
    MapType m_currentMap = MainMap;
    bool m_isResortUnlocked = false;
    SceneSwitchTask m_switchTask;
};
