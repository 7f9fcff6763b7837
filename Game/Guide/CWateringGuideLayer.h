#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Guide/CGuideLayerDelegate.h"

namespace engine
{
class Label;
}

/// Shows the illustrated guide to watering trees.
void showWateringGuideNavigationLayer(engine::Layer* parent);

/// Opens the guide when an introduction panel closes.
class CWateringGuideAlertDelegate : public CGuideLayerDelegate
{
public:
    void guideButtonPressed() override;
};

/// The first page: counts and tips.
class CWateringGuideLayerStep1 : public engine::Layer
{
public:
    /// Null when the layout is missing, as for all pages.
    static CWateringGuideLayerStep1* create();
    bool init() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};

/// The second page: the watering can first.
class CWateringGuideLayerStep2 : public engine::Layer
{
public:
    static CWateringGuideLayerStep2* create();
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
    engine::Point m_waveStart;
    engine::Point m_handStart;
};

/// The third page: the tree first.
class CWateringGuideLayerStep3 : public engine::Layer
{
public:
    static CWateringGuideLayerStep3* create();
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
class CWateringGuideLayerStep4 : public engine::Layer
{
public:
    static CWateringGuideLayerStep4* create();
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

private:
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};
