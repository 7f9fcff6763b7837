/*
 * Declares a progress handler that reads and writes subtask counts straight in the story it points
 * to.
 */
#pragma once

#include "Game/Progress/Stories/ISubTaskProgressHandler.h"

class StoryData;

/// Keeps the progress in a running story, which must outlive it.
class CStoryDataSubTaskProgressHandler : public ISubTaskProgressHandler
{
public:
    explicit CStoryDataSubTaskProgressHandler(StoryData* story) : m_story(story) {}

    bool setCollected(int index, int value, int total) override;
    bool addCollected(int index, int amount, int total) override;
    int getCollected(int index) override;

    StoryData* getData() const { return m_story; }
    void setData(StoryData* story) { m_story = story; }

private:
    // Not owned, and must be set before the counting methods are called.
    StoryData* m_story;
};
