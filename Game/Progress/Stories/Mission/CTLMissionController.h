#pragma once

#include "Engine/Base/Object.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/RemainTime.h"

#include <map>
#include <string>

/// Counts the time-limited missions down, ends them and claims their rewards.
class CTLMissionController : public engine::Object
{
public:
    CTLMissionController();
    ~CTLMissionController() override;

    CTLMissionContext* getContext() { return &m_context; }

    void initRemianDays();
    /// Whole days that a mission has left, or -1: by its story type, or by one of its stories.
    int getremainDays(const char* storyType) const;
    int getremainDays(engine::String* storyType) const;
    int getremainDays(const std::string& storyId) const;
    int getremainDays(int storyId) const;
    static RemainTime transformRemainTime(int seconds);

    void startCounting();
    void stopCounting();
    void startCountCollectStory();
    void stopCountCollectStory();

    /// Takes the running story of this type away. False when there is none.
    bool removeLimitedStory(engine::String* storyType);
    void finishCollectStory(int storyId);
    void requestGetRewards(int storyId);

private:
    void updateLimiteStory(float);
    void updateCollectStories(float);

    CTLMissionContext m_context;
    std::map<std::string, int> m_remainDays; ///< by story type
};
