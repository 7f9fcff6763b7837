#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

class StoryData;
class TaskData;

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
    void setShowTaskDetailLayer(bool show) { m_opensDetails = show; }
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
    /// False while its picture is on its way.
    bool createNpc(const TaskData& story);
    void addSpeechBox(const TaskData& story);
    void closePanel();

    static inline bool m_haveAddedInQueue = false;

    std::string m_storyId;
    engine::Weak<engine::Node> m_npc;
    engine::Weak<engine::Node> m_speechBox;
    std::string m_pendingPicture; ///< empty when none is on its way
    bool m_isMissionNpc = false;
    bool m_opensDetails = true;
    bool m_showInQueue = false;
    bool m_isClosed = false;
};
