/*
 * Makes outlines and glows for scene nodes by drawing them into render textures. An outline is the
 * sprite stamped in one flat colour at points around a circle, and the outlines of labels are kept
 * in StrokeFxManager so that equal texts share one picture. An outer glow is the node drawn once
 * and then blurred by a shader, pass after pass, first across and then up. The drawing helpers
 * move, tint or turn the live node while they work and put its old values back afterwards, so
 * drawing leaves it as it was on screen.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/UI/Fx/StrokeFxManager.h"

#include <cmath>
#include <numbers>

using engine::Node;
using engine::Point;
using engine::Ref;
using engine::RenderTexture;
using engine::Size;
using engine::Sprite;

namespace
{
// addOuterGlowForNode() attaches under this tag and removeOuterGlowFromNode() searches by it, so
// both depend on the same value.
constexpr int glowTag = 77777;
// Below zero, so that the glow is drawn behind the node whose child it is.
constexpr int glowZ = -99;
constexpr engine::BlendFunc additive{0x0302, 1};          ///< source alpha, one
constexpr engine::BlendFunc overPremultiplied{1, 0x0303}; ///< one, one minus source alpha
// One stamp every 30 degrees.
constexpr int outlineSteps = 12;

/// In its parent's space.
void drawFlat(Sprite* sprite, const engine::Color3B& color, uint8_t opacity)
{
    // The live sprite itself is drawn, so its look is saved here and restored at the end. Children
    // do the same for themselves in their own call.
    const engine::Color3B oldColor = sprite->getColor();
    const uint8_t oldOpacity = sprite->getOpacity();
    const engine::BlendFunc oldBlend = sprite->getBlendFunc();
    sprite->setColor(color);
    sprite->setOpacity(opacity);
    // Adds each stamp to what is already there, so overlapping stamps become denser instead of
    // covering one another.
    sprite->setBlendFunc(additive);

    // Keeps the usual drawing order: children below zero come before the sprite and the rest after
    // it. Children that aren't sprites are skipped together with whatever hangs below them.
    const auto drawChildren = [&](bool behind)
    {
        for (engine::Object* const child : *sprite->getChildren())
            if (auto* const inner = dynamic_cast<Sprite*>(child); inner && (inner->getZOrder() < 0) == behind)
                drawFlat(inner, color, opacity);
    };
    engine::gl::pushMatrix();
    // Applied inside the push, so the recursive calls for the children build on this sprite's
    // transform and the pop undoes it for its siblings.
    sprite->applyTransform();
    drawChildren(true);
    sprite->draw();
    drawChildren(false);
    engine::gl::popMatrix();

    sprite->setColor(oldColor);
    sprite->setOpacity(oldOpacity);
    sprite->setBlendFunc(oldBlend);
}

RenderTexture* drawOutline(Sprite* sprite, float width, const engine::Color3B& color, uint8_t opacity)
{
    const Size& size = sprite->getContentSize();
    // Leaves a border of the outline's width on each side: a sprite of 100 by 40 with width 3
    // needs 106 by 46.
    RenderTexture* const picture =
        RenderTexture::create(static_cast<int>(2 * width + size.width), static_cast<int>(2 * width + size.height));
    if (!picture)
        return nullptr;
    const Point place = sprite->getPosition();
    // The sprite's position goes here, so the ring lies evenly in the picture when the sprite's
    // anchor is in its middle.
    const Point centre(size.width / 2 + width, size.height / 2 + width);
    picture->begin();
    for (int i = 0; i < outlineSteps; ++i)
    {
        // Step 0 is straight up and step 3, at 90 degrees, is to the right, so the stamps go round
        // clockwise.
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / outlineSteps;
        sprite->setPosition(centre + Point(std::sin(angle), std::cos(angle)) * width);
        drawFlat(sprite, color, opacity);
    }
    picture->end();
    sprite->setPosition(place);
    return picture;
}

/// Everything that shows in the outline of a text.
std::string outlineKey(const engine::Label& label, float width, const engine::Color3B& color, uint8_t opacity)
{
    // Whatever changes the picture has to be in the key, or two different outlines would share one
    // texture. The label's own colour is left out because drawFlat() replaces it.
    std::string key = label.getFontName() + '\n' + label.getString();
    const Size& size = label.getContentSize();
    for (const float part : {label.getFontSize(), size.width, size.height, width, static_cast<float>(color.r),
                             static_cast<float>(color.g), static_cast<float>(color.b), static_cast<float>(opacity)})
        key += '\n' + std::to_string(part);
    return key;
}

int nextPowerOfTwo(float number)
{
    // 100 gives 128 and 128 stays 128. Zero and negative numbers give 1.
    int power = 1;
    while (static_cast<float>(power) < number)
        power *= 2;
    return power;
}

/// One step of the blur: the weights of the middle and of two pairs beside it, and how far away those are.
void setBlur(engine::ShaderProgram* program, float strength, float texel, bool horizontal)
{
    // Twice the variance of a Gaussian whose deviation is 2 * strength texels. Strength must be
    // above zero, because it ends up as a divisor.
    const float spread = 8 * strength * strength;
    float weights[5];
    for (int i = 0; i < 5; ++i)
        weights[i] = std::exp(-static_cast<float>(i * i) / spread) / std::sqrt(std::numbers::pi_v<float> * spread);
    const float near = weights[1] + weights[2];
    const float far = weights[3] + weights[4];
    const float sum = weights[0] + 2 * near + 2 * far;
    // Two neighbouring texels are read as one sample placed between them by weight, which relies
    // on linear filtering. At strength 1 the pairs lie about 1.41 and 3.29 texels away. A very
    // small strength can round the weights to zero, hence the test before dividing.
    const float nearOffset = near > 0 ? texel * (weights[1] + 2 * weights[2]) / near : 0;
    const float farOffset = far > 0 ? texel * (3 * weights[3] + 4 * weights[4]) / far : 0;

    // The tails of the curve are cut off, so dividing by the sum brings the total back to 1 and
    // the picture keeps its brightness.
    const float weight[] = {weights[0] / sum, near / sum, far / sum, 0};
    // Two pairs of x and y: the near offset, then the far one.
    const float across[] = {nearOffset, 0, farOffset, 0};
    const float up[] = {0, nearOffset, 0, farOffset};
    program->setUniform(program->uniformLocation("v_Weight"), weight, 4);
    program->setUniform(program->uniformLocation("v_OffsetSelf"), horizontal ? across : up, 4);
}

void drawAlone(Node* node, RenderTexture* into, const Point& centre, float scale)
{
    const Point position = node->getPosition();
    const Point anchor = node->getAnchorPoint();
    const float rotation = node->getRotation();
    const float scaleX = node->getScaleX();
    const float scaleY = node->getScaleY();
    // With the anchor in the middle, the node lands centred in the texture wherever its own anchor
    // was.
    node->setAnchorPoint({0.5f, 0.5f});
    node->setPosition(centre);
    node->setRotation(0);
    node->setScale(scale);
    into->begin();
    node->visit();
    into->end();
    // setScale() has overwritten both axes, so each is restored separately. That preserves flips
    // and uneven scales.
    node->setScaleX(scaleX);
    node->setScaleY(scaleY);
    node->setRotation(rotation);
    node->setPosition(position);
    node->setAnchorPoint(anchor);
}
}

void FX::drawNodeWithColor(Node* node, const engine::Color3B& color, uint8_t opacity)
{
    auto* const sprite = dynamic_cast<Sprite*>(node);
    if (!sprite)
        return;
    engine::gl::pushMatrix();
    // drawFlat() applies only the sprite's own transform, so those of its ancestors have to be on
    // the stack first.
    sprite->applyAncestorTransforms();
    drawFlat(sprite, color, opacity);
    engine::gl::popMatrix();
}

Sprite* FX::createStrokeFx(Node* node, float width, const engine::Color3B& color, uint8_t opacity)
{
    auto* const sprite = dynamic_cast<Sprite*>(node);
    if (!sprite)
        return nullptr;

    Sprite* outline = nullptr;
    // Low-end devices skip the drawing and get an empty sprite, which callers can place and attach
    // like a real outline.
    if (Zentik::getEngine()->getDeviceContext()->isLowEndDevice())
        outline = Sprite::create();
    else
    {
        const auto* const label = dynamic_cast<engine::Label*>(sprite);
        // Only labels can be described by a key. Other sprites are drawn anew on each call.
        const std::string key = label ? outlineKey(*label, width, color, opacity) : "";
        engine::Texture* picture = label ? StrokeFxManager::getTexture(key) : nullptr;
        if (!picture)
        {
            const RenderTexture* const drawn = drawOutline(sprite, width, color, opacity);
            if (!drawn)
                return nullptr;
            picture = drawn->getSprite()->getTexture();
            if (label)
                StrokeFxManager::addTexture(key, picture);
        }
        outline = Sprite::create(picture);
        // The rows of a render texture run bottom up, so the sprite is flipped to stand upright.
        outline->setScaleY(-1);
    }
    // Given in the space of the node's parent. Attaching the outline is left to the caller.
    outline->setPosition(sprite->getPosition());
    return outline;
}

Sprite* FX::createStrokeFxTwice(Node* node, float width, const engine::Color3B& color, uint8_t opacity)
{
    // Outlines the outline, so the edge ends up twice the width away: 100 wide with width 3
    // becomes 106, then 112. If the inner call returns null, the outer one does too.
    return createStrokeFx(createStrokeFx(node, width, color, 255), width, color, opacity);
}

Sprite* FX::createStrokeFxWithAddParent(Node* node, float width, const engine::Color3B& color, uint8_t opacity)
{
    Sprite* const outline = createStrokeFx(node, width, color, opacity);
    if (!outline)
        return nullptr;
    const Zentik::CGraphicsContext* const graphics = Zentik::getEngine()->getGraphicsContext();
    // createStrokeFx() has returned something, so node is known to be a sprite and needs no check
    // of its own.
    outline->setAnchorPoint(node->getAnchorPoint());
    outline->setPosition(node->getPosition() + Point(graphics->adjustedX(10), graphics->adjustedY(10)));
    if (node->getParent())
        node->getParent()->addChild(outline);
    return outline;
}

Node* FX::createTitleStrokeFx(Node* node, const char* text, const CFontManager::fontConfig& main,
                              const CFontManager::fontConfig& back)
{
    if (!node || !text)
        return nullptr;
    const Zentik::CGraphicsContext* const graphics = Zentik::getEngine()->getGraphicsContext();
    const auto size = static_cast<float>(Zentik::getEngine()->getUIContext()->autofitString(
        text, node->getContentSize().width, main.fontFile, main.size));
    // Both labels use the size that was fitted for the main font, so that they match. From back
    // only the font file and the colour are taken.
    engine::Label* const title = engine::Label::create(text, back.fontFile, size);
    title->setColor(back.color);
    engine::Label* const front = engine::Label::create(text, main.fontFile, size);
    front->setColor(main.color);
    front->setAnchorPoint({0, 0});
    front->setPosition(graphics->adjustedX(1.5f), graphics->adjustedY(1.5f));
    title->addChild(front);
    return title;
}

RenderTexture* FX::createOuterGlowNode(Node* node, const engine::Color3B& color, float radius, float scale)
{
    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("glow_effect");
    // The margin below is divided by scale, so zero has to be refused here.
    if (!node || !program || scale <= 0)
        return nullptr;
    const float reach = std::ceil(radius);
    // Half of the passes blur across and the other half up.
    const int passes = static_cast<int>(2 * reach);
    // In the node's units, so that reach + 3 is left around the node once it is scaled.
    const float margin = (reach + 3) / scale;
    const float density = engine::Director::instance()->getContentScaleFactor();
    // Rounds up to a power of two in pixels and converts back to points. With density 1, scale
    // 0.5, radius 4 and length 100, the margin is 14 and the side (100 + 28) * 0.5 = 64.
    const auto side = [=](float length)
    { return static_cast<int>(static_cast<float>(nextPowerOfTwo(density * scale * (length + 2 * margin))) / density); };
    const int width = side(node->getContentSize().width);
    const int height = side(node->getContentSize().height);
    const Point centre(static_cast<float>(width) / 2, static_cast<float>(height) / 2);

    // Each pass reads one of these and writes the other, since a texture can't be read while it is
    // drawn into.
    const Ref<RenderTexture> steps[] = {RenderTexture::create(width, height), RenderTexture::create(width, height)};
    const Ref<RenderTexture> glow = RenderTexture::create(width, height);
    if (!steps[0] || !steps[1] || !glow)
        return nullptr;
    drawAlone(node, steps[0], centre, scale);

    const float tint[] = {static_cast<float>(color.r) / 255, static_cast<float>(color.g) / 255,
                          static_cast<float>(color.b) / 255, 1};
    program->setUniform(program->uniformLocation("v_Color"), tint, 4);
    for (int i = 0; i < passes; ++i)
    {
        const auto step = static_cast<float>(i);
        const bool isHorizontal = step < radius;
        // Whole steps blur at full strength and the last one takes the remainder. Radius 1.5 gives
        // strengths 1 and 0.5 across, then 1 and 0.5 up. The result is above zero in each pass, as
        // setBlur() needs.
        const float strength = std::min(radius - (isHorizontal ? step : step - reach), 1.0f);
        Sprite* const source = steps[i % 2]->getSprite();
        // Radius 2 makes four passes: from 0 to 1, 1 to 0, 0 to 1, and then from 1 into the glow.
        RenderTexture* const target = i + 1 == passes ? glow : steps[(i + 1) % 2];
        setBlur(program, strength, 1 / (density * static_cast<float>(isHorizontal ? width : height)), isHorizontal);
        source->setShaderProgram(program);
        source->setBlendFunc(overPremultiplied);
        source->setPosition(centre);
        // The target may still hold the picture of an earlier pass.
        target->clear(0, 0, 0, 0);
        target->begin();
        source->visit();
        target->end();
        source->setPosition(0, 0);
    }
    // Undoes the scale at which the node was drawn. Dividing the present value keeps its sign.
    glow->getSprite()->setScaleX(glow->getSprite()->getScaleX() / scale);
    glow->getSprite()->setScaleY(glow->getSprite()->getScaleY() / scale);
    // Keeps the glow alive after the local reference ends. removeOuterGlowFromNode() gives this
    // reference back when it cleans up.
    glow->retain();
    return glow;
}

RenderTexture* FX::addOuterGlowForNode(Node* node, const engine::Color3B& color, float radius, float scale,
                                       RenderTexture* glow)
{
    // A glow that is passed in is used as it is, whatever the colour, radius and scale. It needs a
    // reference of its own as well, since removal with cleanup releases one.
    if (node && !glow)
        glow = createOuterGlowNode(node, color, radius, scale);
    if (!node || !glow)
        return nullptr;
    glow->setPosition(node->getContentSize().width / 2, node->getContentSize().height / 2);
    node->addChild(glow, glowZ, glowTag);
    return glow;
}

void FX::removeOuterGlowFromNode(Node* node, bool cleanup)
{
    // Held locally so that the glow survives leaving its parent and can still be released below.
    const Ref<Node> glow = node ? node->childByTag(glowTag) : nullptr;
    if (!glow)
        return;
    glow->removeFromParent(cleanup);
    if (cleanup)
        glow->release();
}

Sprite* FX::createOuterGlow(const char* file)
{
    Sprite* const glow = Zentik::getEngine()->getTextureManager()->spriteWithFileNameSafe(file);
    // Starts at the large end, where each round of the loop also finishes, so the pulse repeats
    // without a jump.
    glow->setScale(1.02f);
    glow->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::ScaleTo::create(1, 1), engine::ScaleTo::create(1, 1.02f)})));
    return glow;
}

void FX::releaseGlowResource(const char* name)
{
    Zentik::getEngine()->getTextureManager()->unloadTexture(name);
}
