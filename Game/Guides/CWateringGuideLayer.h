#pragma once

#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/Guides/CareGuidePage.h"

/// Shows the illustrated guide to watering trees.
void showWateringGuideNavigationLayer(engine::Layer* parent);

/// Opens the guide when an introduction panel closes.
class CWateringGuideAlertDelegate : public CGuideLayerDelegate
{
public:
    void guideButtonPressed() override;
};

/// Counts and tips.
class CWateringGuideLayerStep1 : public CareGuidePage
{
public:
    /// Null when the layout is missing, as for all pages.
    static CWateringGuideLayerStep1* create();
    CWateringGuideLayerStep1();
};

/// The watering can first.
class CWateringGuideLayerStep2 : public CareGuidePage
{
public:
    static CWateringGuideLayerStep2* create();
    CWateringGuideLayerStep2();
};

/// The tree first.
class CWateringGuideLayerStep3 : public CareGuidePage
{
public:
    static CWateringGuideLayerStep3* create();
    CWateringGuideLayerStep3();
};

/// The work is done.
class CWateringGuideLayerStep4 : public CareGuidePage
{
public:
    static CWateringGuideLayerStep4* create();
    CWateringGuideLayerStep4();
};
