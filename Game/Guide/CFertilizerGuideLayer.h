#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Guide/CGuideLayerDelegate.h"

namespace engine
{
class Label;
}

/// Shows the illustrated guide to fertilizing crops.
void showFertilizerGuideNavigationLayer(engine::Layer* parent);

/// Opens the guide when an introduction panel closes.
class CFertilizerGuideAlertDelegate : public CGuideLayerDelegate
{
public:
    void guideButtonPressed() override;
};

/// The first page: counts and tips.
class CFertilizerGuideLayerStep1 : public engine::Layer
{
public:
    /// Null when the layout is missing, as for all pages.
    static CFertilizerGuideLayerStep1* create();
    bool init() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};

/// The second page: the fertilizer first.
class CFertilizerGuideLayerStep2 : public engine::Layer
{
public:
    static CFertilizerGuideLayerStep2* create();
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
    engine::Point m_waveStart;
    engine::Point m_handStart;
};

/// The third page: the plot first.
class CFertilizerGuideLayerStep3 : public engine::Layer
{
public:
    static CFertilizerGuideLayerStep3* create();
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
    engine::Point m_waveStart;
    engine::Point m_handStart;
};

/// The last page: the work is done.
class CFertilizerGuideLayerStep4 : public engine::Layer
{
public:
    static CFertilizerGuideLayerStep4* create();
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};
