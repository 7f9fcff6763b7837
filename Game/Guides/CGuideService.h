#pragma once

#include "Engine/Scene/Layer.h"
#include "Library/Util/CSingleton.h"

#include <string>

class CGuideLayer;
class MakerUI;
class StoryData;
struct MapPosition;

/// Leads new players through their first lessons: whether the guide runs, how far it is, and what it permits. A layer
/// only as the target of callbacks; it never stands on a scene.
class CGuideService : public engine::Layer, public Zentik::CSingleton<CGuideService>
{
public:
    static CGuideService* sharedInstance() { return instance(); }

    /// The story that each lesson teaches.
    static constexpr int lessonStories[] = {99000, 99001, 99002, 90001};
    static constexpr int subStepsOfLesson = 10;

    /// New data of the player is about to be read.
    void reset();
    /// Works out the step from the player's stories.
    bool checkIfNeedShowGuide();
    /// The first subtask of the story for which something is left to do, from 0. -1 for none.
    static int findUnfinishedTask(const StoryData& story);
    /// Lesson times subStepsOfLesson plus sub-step; -1 for none.
    void setGuideStep(int step) { m_nGuideStep = step; }
    int getGuideStep() const { return m_nGuideStep; }
    /// Only tells the statistics which story was to be shown.
    void setStoryType(const char* type);
    const char* getStoryType() const { return m_strStoryType.c_str(); }

    bool showStoryIfNeed();
    void showIntroductionLayer();
    /// The opening story or the first introduction shows.
    bool isInStoryMode();
    bool showGuideLayerIfNeed();
    /// The lessons. Null while there are none.
    CGuideLayer* getGuideLayer() const { return m_pGuideLayer.get(); }
    /// While it is, most popups and features hold back.
    bool isInGuideMode();
    void guideFinished();
    void enablePostActions();
    void disablePostActions();
    void stopDemoAnimation();
    /// Opens the shop on what the lesson asks for.
    void showShopLayer();

    /// 29: the player asked to be shown how a task is done.
    int getGuideFlagsForLua() const { return m_nGuideFlags; }
    void setGuideFlags(int flags) { m_nGuideFlags = flags; }
    bool getIsNeedShowOPGuide();
    void setIsNeedShowOPGuide(bool needed);

    virtual bool getHasCollectedHoney() { return m_bHasCollectedHoney; }
    virtual void setHasCollectedHoney(bool collected) { m_bHasCollectedHoney = collected; }
    virtual bool getHasFocusedHoney() { return m_bHasFocusedHoney; }
    virtual void setHasFocusedHoney(bool focused) { m_bHasFocusedHoney = focused; }
    void onHoneyProduced(MakerUI*) {}
    void checkAndFocusHoney(MakerUI*) {}
    void onBeehiveRendered(MakerUI*) {}
    void onHoneyCollected(MakerUI* beehive);

    // What the guide permits on the map. Objects go by item id.

    /// The only object that a task's guide lets the player touch.
    void setTaskGuideEnableObj(int itemId) { m_nTaskGuideEnableObj = itemId; }
    bool isEnableTouchAreaID(int itemId);
    bool canMoveObject(int itemId);
    bool isNeedShowSoilHand();
    MapPosition getFloatingAddPos(int itemId);
    /// At least so many.
    bool checkIfHaveObjectOnMap(int itemId, int count);

    static bool isPureGuideTaskID(int storyId);
    static bool isNoviceTask(int storyId);
    static bool isTaskNeedDownloadIcon(int storyId);

    // Features that are explained at their first use

    bool isFeatureUnlocked(const char* name);
    bool isFeatureNeedFTUE(const char* name);
    void setFeatureFTUEDone(const char* name);

private:
    bool m_bHasCollectedHoney = false;
    bool m_bHasFocusedHoney = false;
    engine::Weak<CGuideLayer> m_pGuideLayer;
    int m_nGuideStep = -1;
    int m_nGuideFlags = 0;
    int m_nTaskGuideEnableObj = 0;
    bool m_bGuideDone = false;
    bool m_bInGuide = false;
    std::string m_strStoryType = "A";
};
