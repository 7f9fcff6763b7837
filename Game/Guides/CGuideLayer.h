#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Guides/CGuideTips.h"

class AreaBase;
struct MapPosition;

/// Leads a new player through the four lessons: it only points, and watches for what the player does.
///
/// A lesson has a sub-step for each task of its story. Within a sub-step, even inner steps act and odd ones wait.
class CGuideLayer : public engine::Layer, public engine::has_slots
{
public:
    static CGuideLayer* create();
    ~CGuideLayer() override;
    bool init() override;

    /// Whether a lesson was completed.
    virtual bool updateStep();
    virtual bool getIsReloading() { return m_bIsReloading; }
    virtual void setIsReloading(bool reloading) { m_bIsReloading = reloading; }
    /// The lesson, from 0 to 3.
    int getCurrentStep() const { return m_nCurrentStep; }

    /// Which plots the hand goes to: their item id, and whether they are ripe.
    void setFindAreaId(int itemId, bool ready);
    MapPosition getFirstSeedMapPos();
    MapPosition getLastSeedMapPos();
    void stopDemoAnimation();
    /// Puts a bouncing hand on a node.
    static void showArrowAt(engine::Node* node, const engine::Point& point, bool flipped);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// What a step of a lesson comes to.
    enum class Outcome
    {
        Waits,
        GoesOn, ///< another step follows at once
        Done    ///< the lesson is over
    };
    using Condition = bool (CGuideLayer::*)();
    using Demo = void (CGuideLayer::*)();

    void updateButtons();
    void moveCamera();
    void onCameraArrived();
    Outcome updateLesson();
    bool endLesson();
    void storeStep();

    // Waiting for the player. Then the next inner step follows.

    /// Tests a condition in every frame.
    Outcome scheduleWait(Condition condition, Condition holdsTool = nullptr);
    Outcome waitWhile(float seconds);
    void unscheduleWait();
    void checkCondition();
    void goOn();

    bool isShowMePressed();
    bool hasSlideStarted();
    bool isStoryDone();
    bool areTwoTasksDone();
    bool isOneTaskDone();
    bool isPlanting();
    bool isProductReady();
    bool hasPlacingStarted();
    bool isObjectPlaced();
    bool isSummaryClosed();
    bool isCornGrowing();
    bool isNoCornRipe();
    bool isFieldSown();

    // The lessons

    Outcome updateHarvestLesson();
    Outcome updateAnimalLesson();
    Outcome updateMachineLesson();
    Outcome updatePlantLesson();
    Outcome sowSeeds();
    Outcome fertilizePlots();
    Outcome harvestPlots();
    Outcome growNewCorn();
    Outcome askForShowMe();
    Outcome teachFeeding(Condition done);
    Outcome teachCollecting();
    Outcome teachBuilding();
    Outcome teachSlide(int firstStep, int itemId, bool ready, Demo demo, Condition done);
    Outcome teachSowing(int firstStep, Condition done);
    Outcome goToNextSubStep();
    Outcome finishLesson();
    void stopShowing();
    bool hasDone(int tasks);
    void track();
    AreaBase* getLessonObject();

    // Hand and light, in the window's space

    /// Of the first or the last plot.
    MapPosition getSeedMapPos(bool first);
    engine::Point getSeedPos(bool first);
    void showArrow(const engine::Point& point, bool flying, bool flipped);
    void removeArrow();
    void showLightWave(const engine::Point& point, float scale);
    void pointAtShopButton();
    void pointAtTickButton();
    void pointAtSpeedUpButton();
    void pointAtInput();
    void pointAtOutput();
    void showTasks();
    void pointAtTasks();
    void showPlantDemo();
    void showHarvestDemo();
    void showFertilizeDemo();
    void showToolDemo(const char* frameName, engine::Node* tool, float secondsToPlots);

    int m_nCurrentStep = 0;
    int m_nSubStep = 0;
    int m_nInnerStep = 0;
    CGuideTips m_tips;
    Condition m_condition = nullptr; ///< that the lesson waits for
    Condition m_holdsTool = nullptr; ///< while it shows how to slide; who lets go sees the hand again
    bool m_bLessonCameraDone[4] = {};
    bool m_bCameraMoving = false;
    engine::Weak<engine::Node> m_pSummary;
    bool m_bSummaryShowing = false; ///< or waiting for its turn
    int m_nFindAreaId = 1;
    bool m_bFindReady = false;
    engine::Point m_ptLastTouch;
    engine::Point m_ptArrowTarget;
    int m_nShopHintStart = 0; ///< when the hand came to the shop button, 0 for never
    bool m_bIsReloading = false;
};
