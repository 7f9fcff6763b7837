#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Guide/CGuideLayerDelegate.h"

class CGuideIntroductionLayer;
class LightSpot;

namespace engine
{
class Sprite;
}

/// Leads the player to the ship that unlocks the second farm. For the popup queue.
class CGuideUnlockSecondFarm : public engine::Layer, public CGuideLayerDelegate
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
    bool lightSpotContaintTouch(engine::Touch* touch);
    void light();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    engine::Weak<engine::Sprite> m_pArrow;
    engine::Weak<LightSpot> m_pLightSpot;
    engine::Weak<CGuideIntroductionLayer> m_pIntroduceLayer; ///< while it speaks
};
