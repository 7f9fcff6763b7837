#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/Stories/Story/CLevelStoryConfig.h"

/// Begins each level story once, when the player reaches its level.
class CLevelStoryController : public engine::has_slots
{
public:
    CLevelStoryController();
    ~CLevelStoryController() override;

    CLevelStoryConfig* getLevelStoryConfig() { return &m_config; }
    void levelChanged(int level);

    /// Whether the story with this name has begun already.
    bool hasShowed(const char* name) const;
    bool hasShowed(engine::String* name) const;
    void showLevelStory(int storyId);
    void addLevelStoryToHistory(engine::String* name);
    void tabelLayerReload();

private:
    CLevelStoryConfig m_config;
};
