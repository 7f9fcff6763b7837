#pragma once

#include "Game/Guides/CGuideLayerDelegate.h"

namespace engine
{
class Layer;
}

/// Shows the slides that explain automatic production.
void showOPGuideNavigationLayer(engine::Layer* parent);
/// The same in place of the panel that is open.
void checkOPGuide(int level);

/// Opens the slides when an introduction panel closes.
class COPGuideAlertDelegate : public CGuideLayerDelegate
{
public:
    void guideButtonPressed() override;
};
