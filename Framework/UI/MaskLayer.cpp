#include "Framework/UI/MaskLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

#include <cmath>

using namespace engine;

namespace
{
constexpr float fadeInSeconds = 0.15f;
constexpr float fadeOutSeconds = 0.3f;
constexpr int fadeTag = 1;
constexpr int channels = 4;
constexpr float darkest = 225; ///< opacity over a panel that is covered

Weak<MaskLayer> lowest; ///< of those that hide what lies behind, when a frame last drew one
unsigned lastDimmedFrame = 0;
unsigned lastFrame = 0; ///< that drew any mask
float light = 1;        ///< the part that its masks have let through so far

// Of the blurred picture, by the window's height in pixels.
constexpr int snapshotRows = 96;
constexpr int rowsPerBlurredPixel = 153;
constexpr int widestBlur = 248; ///< pixels to each side
constexpr float brightening = 1.25f;

/// A small picture, four bytes a pixel, bottom row first.
struct Snapshot
{
    int width = 0;
    int height = 0;
    std::vector<uint8_t> pixels;
};

/// Takes every n-th pixel of every n-th row, as bright as the mask lets it through.
Snapshot shrink(const std::vector<uint8_t>& screen, int width, int height, int step, float brightness)
{
    Snapshot small{width / step + 1, height / step + 1, {}};
    small.pixels.reserve(static_cast<size_t>(small.width) * small.height * channels);
    for (int y = 0; y < small.height; ++y)
        for (int x = 0; x < small.width; ++x)
        {
            const int row = std::min(y * step, height - 1);
            const int column = std::min(x * step, width - 1);
            const uint8_t* const pixel = &screen[(static_cast<size_t>(row) * width + column) * channels];
            for (int channel = 0; channel < channels - 1; ++channel)
                small.pixels.push_back(static_cast<uint8_t>(std::min(255.f, pixel[channel] * brightness)));
            small.pixels.push_back(pixel[channels - 1]);
        }
    return small;
}

/// Whole numbers that add up to nearly `unit`.
constexpr int unit = 1 << 13;

std::vector<int> gaussianWeights(int radius)
{
    std::vector<double> exact;
    double sum = 0;
    const double sigma = radius / 3.0;
    for (int distance = -radius; distance <= radius; ++distance)
    {
        exact.push_back(distance ? std::exp(-distance * distance / (2 * sigma * sigma)) : 1);
        sum += exact.back();
    }
    std::vector<int> weights;
    for (const double weight : exact)
        weights.push_back(static_cast<int>(unit * weight / sum));
    return weights;
}

/// Along rows, or along columns. Beyond the edge its last pixel goes on.
void blur(Snapshot& picture, const std::vector<int>& weights, bool alongRows)
{
    const int length = alongRows ? picture.width : picture.height;
    const int lines = alongRows ? picture.height : picture.width;
    const int next = channels * (alongRows ? 1 : picture.width);
    const int nextLine = channels * (alongRows ? picture.width : 1);
    const int radius = static_cast<int>(weights.size()) / 2;
    const std::vector<uint8_t> source = picture.pixels;
    for (int line = 0; line < lines; ++line)
        for (int place = 0; place < length; ++place)
            for (int channel = 0; channel < channels; ++channel)
            {
                const int start = line * nextLine + channel;
                int sum = unit / 2;
                for (int i = -radius; i <= radius; ++i)
                    sum += weights[i + radius] * source[start + std::clamp(place + i, 0, length - 1) * next];
                picture.pixels[start + place * next] = static_cast<uint8_t>(sum / unit);
            }
}

/// The last frame, small and blurred. Without pixels when it can't be read.
Snapshot blurScreen(float brightness)
{
    const Director* const director = Director::instance();
    const Size screen = director->getScreenSizeInPixels();
    const int width = static_cast<int>(screen.width);
    const int height = static_cast<int>(screen.height);
    const std::vector<uint8_t> pixels = gl::readPixels(0, 0, width, height);
    if (pixels.empty())
        return {};

    const int windowHeight = static_cast<int>(director->getWindowSizeInPixels().height);
    Snapshot picture = shrink(pixels, width, height, std::max(1, windowHeight / snapshotRows), brightness);
    const std::vector<int> weights = gaussianWeights(std::min(windowHeight / rowsPerBlurredPixel, widestBlur));
    blur(picture, weights, true);
    blur(picture, weights, false);
    return picture;
}
}

MaskLayer* MaskLayer::create()
{
    return node({0, 0, 0, 150});
}

MaskLayer* MaskLayer::node()
{
    return node({0, 0, 0, 128});
}

MaskLayer* MaskLayer::node(const Color4B& color)
{
    MaskLayer* const mask = new MaskLayer(color);
    return autoreleased(mask, mask->init());
}

MaskLayer* MaskLayer::shade()
{
    MaskLayer* const mask = node({0, 0, 0, 127});
    mask->setTouchEnabled(false);
    mask->setRenderMaskEnabled(false);
    return mask;
}

MaskLayer::MaskLayer(const Color4B& color) : m_color(color)
{
    setZOrder(-1);
}

bool MaskLayer::init()
{
    if (!ColorLayer::init())
        return false;
    setColor({m_color.r, m_color.g, m_color.b});
    fadeTo(m_color.a, fadeInSeconds);
    return true;
}

void MaskLayer::fadeTo(uint8_t opacity, float seconds)
{
    stopActionsByTag(fadeTag);
    Action* const fade = FadeTo::create(seconds, opacity);
    fade->setTag(fadeTag);
    runAction(fade);
}

void MaskLayer::onEnter()
{
    ColorLayer::onEnter();
    if (isOnStage())
        registerWithTouchDispatcher();
}

void MaskLayer::registerWithTouchDispatcher()
{
    startTouches(this, true);
}

bool MaskLayer::ccTouchBegan(Touch* touch, Event*)
{
    if (!m_claimsTouches)
        return false;
    if (!m_hasCloseCorner)
        return true;
    const Size window = Director::instance()->getWindowSize();
    const Rect corner(0.9f * window.width, 0.8f * window.height, 0.1f * window.width, 0.2f * window.height);
    return !corner.contains(convertTouchToNodeSpace(touch));
}

void MaskLayer::coverPanels()
{
    m_coversPanels = true;
    setColor({24, 44, 26});
}

void MaskLayer::draw()
{
    // A picture that somebody takes of the masks leaves the frame's light alone.
    if (Renderer::isInsideTarget())
        return ColorLayer::draw();
    const unsigned frame = Director::instance()->getFrameNumber();
    if (std::exchange(lastFrame, frame) != frame)
        light = 1;
    // What is dark already needs less: a panel stays in sight behind a question, and the question stands out from it.
    m_share = m_coversPanels ? std::min(1 / light, darkest / static_cast<float>(m_color.a)) : std::sqrt(light);
    ColorLayer::draw();
    light *= 1 - m_share * static_cast<float>(getDisplayedOpacity()) / 255;
    if (!m_isRenderMask || m_isClosing || !m_color.a || frame == lastDimmedFrame)
        return;
    lowest = this;
    lastDimmedFrame = frame;
}

bool MaskLayer::hideBehind(Node& layer)
{
    const bool isDimmed = lowest && Director::instance()->getFrameNumber() - lastDimmedFrame <= 1;
    // A dialog may stand in the layer itself. Then it hides only the children before it.
    const Node* dialog = isDimmed ? lowest.get() : nullptr;
    while (dialog && dialog->getParent() != &layer)
        dialog = dialog->getParent();
    bool isBehind = isDimmed;
    for (Object* const child : *layer.getChildren())
    {
        isBehind = isBehind && child != dialog;
        static_cast<Node*>(child)->setHide(isBehind);
    }
    return isDimmed;
}

void MaskLayer::willClose()
{
    if (m_isClosing)
        return;
    m_isClosing = true;
    if (m_blurredPicture)
        m_blurredPicture->runAction(FadeOut::create(fadeOutSeconds));
    fadeTo(0, fadeOutSeconds);
}

void MaskLayer::setIsBlurEffectEnabled(bool enabled)
{
    if (enabled == m_isBlurred)
        return;
    m_isBlurred = enabled;
    if (enabled)
        return;
    fadeTo(m_color.a, fadeInSeconds);
    if (m_blurredPicture)
        m_blurredPicture->removeFromParent();
    m_blurredPicture = nullptr;
}

ColorLayer::Corners MaskLayer::cornerColors() const
{
    Corners corners = ColorLayer::cornerColors();
    for (Color4F* const corner : {&corners.bottomLeft, &corners.bottomRight, &corners.topLeft, &corners.topRight})
        corner->a *= m_share;
    return corners;
}

void MaskLayer::refresh()
{
    if (m_isBlurred && !m_isClosing && !m_blurredPicture)
        initBlurSprite();
}

void MaskLayer::initBlurSprite()
{
    const Snapshot picture = blurScreen(m_color.a / 255.f * brightening);
    if (picture.pixels.empty())
        return;

    const auto texture = Ref<Texture>::adopt(new Texture);
    const Size size(static_cast<float>(picture.width), static_cast<float>(picture.height));
    if (!texture->initWithPixels(picture.pixels.data(), PixelFormat::RGBA8888, picture.width, picture.height, size))
        return;
    Sprite* const sprite = Sprite::create(texture);
    const Size window = Director::instance()->getWindowSize();
    sprite->setScaleX(window.width / sprite->getContentSize().width);
    sprite->setScaleY(-window.height / sprite->getContentSize().height); // its first row is the lowest
    sprite->setAnchorPoint({0, 1});
    sprite->setPosition(Point());
    sprite->setOpacity(0);
    sprite->runAction(FadeIn::create(fadeInSeconds));
    addChild(sprite, -1);
    m_blurredPicture = sprite;
    fadeTo(0, fadeInSeconds); // the picture is dark enough by itself
}
