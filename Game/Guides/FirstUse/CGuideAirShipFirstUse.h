/*
 * Declares a guide that first speaks and then lights up a building. It holds both the speaker and
 * the spotlight weakly, as the node tree owns them, and derives from has_slots so that its methods
 * can be connected to signals.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Guides/FirstUse/CGuideUnlockSecondFarm.h"

class CLightSpotNodeLayer;

/// Shows the airship station when the first goods arrive.
class CGuideAirShipFirstUse : public CGuideUnlockSecondFarm, public engine::has_slots
{
public:
    static CGuideAirShipFirstUse* create();
    bool init() override;

    void guideButtonPressed() override;
    void showLightPot(const engine::Point& target, const engine::Point& extent) override;
    void onEnter() override;
    void onExit() override;

protected:
    void onCreateLightSpot();
    void onLightLayerClosed(engine::Node* layer);
    void onRemoveSelf(float);

private:
    engine::Weak<CLightSpotNodeLayer> m_pSpotLayer;
    engine::Weak<CGuideIntroductionLayer> m_pAirshipIntroLayer; ///< while it speaks
};
