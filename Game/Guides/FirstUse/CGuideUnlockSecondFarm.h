#pragma once

#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/Guides/FirstUse/FarmSpotGuide.h"

class CGuideIntroductionLayer;

/// Leads the player to the ship that unlocks the second farm. For the popup queue.
class CGuideUnlockSecondFarm : public FarmSpotGuide, public CGuideLayerDelegate
{
public:
    static CGuideUnlockSecondFarm* create();
    CGuideUnlockSecondFarm();
    ~CGuideUnlockSecondFarm() override;
    bool init() override;

    void guideButtonPressed() override;
    /// Brings the point of the farm into the middle and lights it. The extent has no effect.
    virtual void showLightPot(const engine::Point& target, const engine::Point& extent);

    void initIntroduceLayer(const char* hintKey, const char* buttonKey);
    void light();

    void onExit() override;
    /// While the guide speaks, its button gets the touches.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    CGuideIntroductionLayer* speak(const char* hintKey, const char* buttonKey);
    /// Lights the middle of what stands on the farm under the tag. Without it the guide ends.
    void lightBuilding(int tag);
    /// Zooms to the scale while it brings the point of the farm into the middle.
    void moveFarm(const engine::Point& target, float scale, float seconds, float zoomSeconds,
                  const engine::Callback<>& done);

    engine::Weak<CGuideIntroductionLayer> m_pIntroduceLayer; ///< while it speaks
};
