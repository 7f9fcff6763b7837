#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

class CLightSpotNodeLayer;

/// Points at the task button after the first visit to the second farm. For the popup queue.
class CGuideUseMissionPanel : public engine::Layer, public engine::has_slots
{
public:
    static CGuideUseMissionPanel* create();

    void onEnter() override;
    void onExit() override;

protected:
    void onCreateLightSpot(float);
    void onLightLayerClosed(engine::Node* layer);
    void checkMissionPanelClosed(float);
    void onRemoveSelf(float);

private:
    engine::Weak<CLightSpotNodeLayer> m_pSpotLayer;
};
