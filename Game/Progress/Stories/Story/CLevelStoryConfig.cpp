/*
 * Creates both lists up front, so that the getters have arrays to return from the start.
 */
#include "Game/Progress/Stories/Story/CLevelStoryConfig.h"

CLevelStoryConfig::CLevelStoryConfig()
    : m_stories(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_history(engine::Ref<engine::Array>::adopt(new engine::Array))
{
}

CLevelStoryConfig::~CLevelStoryConfig() = default;
