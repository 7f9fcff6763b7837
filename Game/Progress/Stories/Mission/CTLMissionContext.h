#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"

#include <string>
#include <vector>

namespace engine
{
class String;
}

class CTLMissionData;
class StoryData;

/// Which missions the player has just reached.
struct LimiteStoryState
{
    bool hasNewStory = false;        ///< one in the task column
    bool hasNewCollectStory = false; ///< one behind its own button
};

/// The current time-limited missions, and which running stories belong to them. The text of a story's id does as well
/// as its number.
class CTLMissionContext
{
public:
    CTLMissionContext();
    ~CTLMissionContext();
    CTLMissionContext(const CTLMissionContext&) = delete;
    CTLMissionContext& operator=(const CTLMissionContext&) = delete;

    /// CTLMissionData, in the order of the server.
    engine::Array* getTLMissionDataList() const { return m_missions.get(); }
    /// Those that have ended.
    engine::Array* getOldMissionList() const { return m_oldMissions.get(); }

    // One story

    /// Its mission, or null.
    CTLMissionData* getLimiteStory(int storyId) const;
    CTLMissionData* getLimiteStory(const std::string& storyId) const;
    /// The first story of its mission, or -1.
    int getLimitedStoryStartId(int storyId) const;
    int getLimitedStoryStartId(const std::string& storyId) const;
    bool isLimitedStory(int storyId) const;
    bool isLimitedStory(const std::string& storyId) const;
    bool isCollectStory(int storyId) const;
    bool isCollectStory(const std::string& storyId) const;
    /// By story type.
    bool isCollectStory(engine::String* storyType) const;
    /// Also asks for the player's level.
    bool isAvailableLimiteStory(const std::string& storyId) const;
    bool isAvailableCollectStory(const std::string& storyId) const;
    bool canDoTaskProgress(const std::string& storyId) const;

    void onTaskFinished(int storyId);
    void onFinishCollectStory(int storyId);

    /// Whether the player is far enough for missions at all.
    bool userLevelAvailable() const;
    /// Whether the button of the missions with the new panel is due.
    bool shouldShowEntry() const;
    /// Marks the missions that the player has reached, and tells which kinds are new.
    LimiteStoryState checkLimiteStoryState();
    void showNewLimiteStory();

    // Running stories of the present farm. Each appends.

    void timeMachineStory(std::vector<StoryData>& stories) const;
    void starrySkyStory(std::vector<StoryData>& stories) const;
    void normalStorys(std::vector<StoryData>& stories) const;
    void limitedStorys(std::vector<StoryData>& stories) const;
    void limitStorysWithoutCollectStorys(std::vector<StoryData>& stories) const;
    void limitedStorysShowing(std::vector<StoryData>& stories);
    void limiteCollectStorysShowing(std::vector<StoryData>& stories);

    int countLimitedStory() const;
    int countLimitedStoryWitoutCollectStory() const;
    int countAvailableLimitedStory() const;
    int countCurStorys() const;

    /// Which running story stands at each place of the task column.
    std::vector<int> reorderStorys() const;

private:
    engine::Ref<engine::Array> m_missions;
    engine::Ref<engine::Array> m_oldMissions;
};
