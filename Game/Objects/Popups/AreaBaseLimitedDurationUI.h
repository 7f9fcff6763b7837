#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
class Label;
}
class AreaBase;

/// The hourglass badge of a time-limited object. One panel with the time left serves all badges.
class AreaBaseLimitedDurationUI : public engine::Layer, public engine::has_slots
{
public:
    explicit AreaBaseLimitedDurationUI(AreaBase* object);
    ~AreaBaseLimitedDurationUI() override;
    void createView();
    float getStatusUIHeight() const { return 5; }

    void setVisible(bool visible) override;

    static void showTimePanel();
    static void hideTimePanel(AreaBaseLimitedDurationUI* badge);
    /// Forgets the panel. It stays where it is.
    static void resetAreaBaseLimitedUI();

protected:
    void updateStatusUI(float = 0);
    void updateTime();
    void panelHided();
    static void createTimePanel();

private:
    engine::Weak<AreaBase> m_pAreaBase;
    engine::Weak<engine::Node> m_pFrame;
    bool m_bShowsTimePanel = false; ///< this badge has called the panel

    static inline engine::Weak<engine::Node> m_pTimePanel;
    static inline engine::Weak<engine::Label> popupMenuTimeLabel;
    static inline bool m_bTimePanelShow = false;
};
