#pragma once

#include "Engine/Scene/Layer.h"

#include <functional>

/// The overlay shown while the game waits for the server. It takes every touch.
class CLoadingScreen : public engine::Layer
{
public:
    /// Without a text it says that it loads.
    explicit CLoadingScreen(const char* text = "");

    /// Over the running scene.
    static void show(bool closeButtonEnabled = false);
    static void dismiss();
    /// For a panel that waits. Its close button stays in reach, and the overlay goes when the panel leaves the stage.
    static void showFor(engine::Node& panel);
    /// The overlay goes as soon as the function says so, and not before: dismiss() is for the others.
    static void showUntil(std::function<bool()> isOver);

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
    void leaveWhen(std::function<bool()> isOver);

    std::function<bool()> m_isOver; ///< none when somebody dismisses the overlay
    bool m_isCloseButtonEnabled = true;
};
