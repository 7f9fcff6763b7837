#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

class StoryData;

/// A character introduces a story that is new to the player.
class CTaskIntroductionLayer : public CBaseLayer, public engine::has_slots
{
public:
    static CTaskIntroductionLayer* create();
    CTaskIntroductionLayer();
    ~CTaskIntroductionLayer() override;
    bool init() override;

    /// The story counts as introduced from now on. Null changes nothing.
    void setupTask(StoryData* story);
    void setupTask(const std::string& storyId);
    static bool hasShowed(StoryData* story);

    /// Whether the queue of panels shows it, which has a mask of its own.
    void setShowInQueue(bool inQueue);
    /// Whether its button opens the story. It does at first.
    void setShowTaskDetailLayer(bool show);
    /// An introduction waits in the queue.
    static bool getHaveAddedInQueue() { return m_haveAddedInQueue; }
    static void setHaveAddedInQueue(bool added) { m_haveAddedInQueue = added; }

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void onImageReady(const char* path, const char* name, const char* type);
    void onImageLoadFailed(const char* path, const char* name, const char* type);

protected:
    void willShowNPC();
    void willShowHint();
    void onMenuPressed(engine::Object* sender);

private:
    static inline bool m_haveAddedInQueue = false;
};
