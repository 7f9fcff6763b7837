#pragma once

#include "Engine/Scene/Layer.h"

/// The overlay shown while the game waits for the server. It takes every touch.
class CLoadingScreen : public engine::Layer
{
public:
    /// Without a text it says that it loads.
    explicit CLoadingScreen(const char* text = "");

    /// Over the running scene.
    static void show(bool closeButtonEnabled = false);
    static void dismiss();
    /// The same while the node waits: without it on stage nobody would take the overlay away.
    static void showFor(engine::Node& waiting, bool closeButtonEnabled = true);

    /// Lets touches in the top right corner through, to the close button below.
    virtual bool getIsCloseButtonEnabled() const { return m_isCloseButtonEnabled; }
    virtual void setIsCloseButtonEnabled(bool enabled) { m_isCloseButtonEnabled = enabled; }

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// Null without a scene.
    static CLoadingScreen* addOverlay(bool closeButtonEnabled);

    engine::Weak<engine::Node> m_waiting; ///< where the overlay goes with someone
    bool m_isCloseButtonEnabled = true;
};
