#pragma once

#include "Engine/Scene/ColorLayer.h"

namespace engine
{
class Sprite;
}

/// Dims the screen behind a dialog and takes its touches. Its owner removes it after willClose().
///
/// Over a panel whose own mask has darkened the farm, a further one is lighter: the panel stays in sight.
class MaskLayer : public engine::ColorLayer
{
public:
    /// Black, a little darker than the others.
    static MaskLayer* create();
    static MaskLayer* node();
    static MaskLayer* node(const engine::Color4B& color);
    /// For a panel that takes all touches itself: only darkens, and hides no counters and buttons.
    static MaskLayer* shade();

    explicit MaskLayer(const engine::Color4B& color);

    bool init() override;
    void onEnter() override;
    void refresh() override;
    void draw() override;

    /// For a layer of counters and buttons, in each of its frames: hides those of its children that lie behind a mask,
    /// since a dialog would cut them in half. Answers whether there is a mask.
    static bool hideBehind(engine::Node& layer);

    /// For a page that explains the panel it opens over: the panel all but disappears in the green of an evening.
    void coverPanels();

    /// Fades out.
    void willClose();

    /// A blurred picture of the screen in place of the colour.
    void setIsBlurEffectEnabled(bool enabled);
    bool getIsBlurEffectEnabled() const { return m_isBlurred; }

    /// Off: what lies behind is never hidden, only dimmed.
    void setRenderMaskEnabled(bool enabled) { m_isRenderMask = enabled; }
    bool getRenderMaskEnabled() const { return m_isRenderMask; }

    /// Lets touches in the top right corner through, to the close button there.
    virtual void setIsCloseButtonEnabled(bool enabled) { m_hasCloseCorner = enabled; }
    virtual bool getIsCloseButtonEnabled() const { return m_hasCloseCorner; }

    /// Whether the mask claims touches. It stays registered for them.
    void setTouchEnabled(bool enabled) override { m_claimsTouches = enabled; }
    bool isTouchEnabled() const override { return m_claimsTouches; }
    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

protected:
    Corners cornerColors() const override;

private:
    void initBlurSprite();
    void fadeTo(uint8_t opacity, float seconds);

    engine::Color4B m_color; ///< with the opacity that it fades to
    engine::Weak<engine::Sprite> m_blurredPicture;
    float m_share = 1; ///< of its darkness that shows
    bool m_coversPanels = false;
    bool m_isClosing = false;
    bool m_isRenderMask = true;
    bool m_claimsTouches = true;
    bool m_isBlurred = false;
    bool m_hasCloseCorner = false;
};
