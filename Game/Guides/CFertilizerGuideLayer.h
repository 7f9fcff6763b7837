#pragma once

#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/Guides/CareGuidePage.h"

/// Shows the illustrated guide to fertilizing crops.
void showFertilizerGuideNavigationLayer(engine::Layer* parent);

/// Opens the guide when an introduction panel closes.
class CFertilizerGuideAlertDelegate : public CGuideLayerDelegate
{
public:
    void guideButtonPressed() override;
};

/// Counts and tips.
class CFertilizerGuideLayerStep1 : public CareGuidePage
{
public:
    /// Null when the layout is missing, as for all pages.
    static CFertilizerGuideLayerStep1* create();
    CFertilizerGuideLayerStep1();
};

/// The fertilizer first.
class CFertilizerGuideLayerStep2 : public CareGuidePage
{
public:
    static CFertilizerGuideLayerStep2* create();
    CFertilizerGuideLayerStep2();
};

/// The plot first.
class CFertilizerGuideLayerStep3 : public CareGuidePage
{
public:
    static CFertilizerGuideLayerStep3* create();
    CFertilizerGuideLayerStep3();
};

/// The work is done.
class CFertilizerGuideLayerStep4 : public CareGuidePage
{
public:
    static CFertilizerGuideLayerStep4* create();
    CFertilizerGuideLayerStep4();
};
