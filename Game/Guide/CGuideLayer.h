#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Guide/CGuideTips.h"

class AreaBase;
struct MapPosition;

/// Leads a new player through the four lessons: it only points, and watches for what the player does.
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

protected:
    /// Tests a condition in every frame until it moves the lesson on.
    void scheduleWait(void (CGuideLayer::*condition)());
    void unscheduleWait();
    void waitWhile(float seconds);

    // True when the lesson is complete

    bool updateHarvestLesson();
    bool updateAnimalLesson();
    bool updateMachineLesson();
    bool updatePlantLesson();

    engine::Point getFirstSeedPos();
    engine::Point getLastSeedPos();
    void showArrow(const engine::Point& point, bool flying, bool flipped);
    void removeArrow();
    void showLightWave(const engine::Point& point, float scale);
    void showPlantDemo();
    void showHarvestDemo();
    void showFertilizeDemo();

private:
    int m_nCurrentStep = 0;
    CGuideTips m_tips;
    bool m_bIsReloading = false;
};
