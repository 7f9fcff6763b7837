/*
 * Draws the strip along the two lower edges of the home farm where it can grow, and handles taps
 * on it. initExpand sets the sizes, from which setContentSize derives the four corners that
 * signposts, captions and fence are placed by. A tap goes through isRectInMap and clicked to
 * drawTile, which puts up the fence and after a short delay calls enterExpandLayer to open the
 * panel. drawAndRunAnimation shows the same fence with captions and a pulse but opens nothing.
 * expandAnimation plays the effect along the map's far edges.
 */
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Particles/StarDustContainer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int tileWidth = 30;
constexpr int tileHeight = 14;
constexpr int step = 4; ///< tiles by which the farm grows
// Both are opacities out of 255: signposts and captions rest at 160 and rise to 180 while the
// fence is up.
constexpr uint8_t faint = 160;
constexpr uint8_t clear = 180;
constexpr int openingPanel = 3; ///< clicks that end the choice

/// The lower edges fall and rise like the sides of a tile.
constexpr float edgeTurn = 25.5f;
constexpr float edgeSkew = 30;

MapTileController* controller()
{
    return controllers()->getMapTileController();
}

bool isVisiting()
{
    const GlobalData* const data = GlobalData::instance();
    return data->isNeighbor() || data->isStranger();
}

engine::ShaderProgram* pulseProgram()
{
    return engine::ShaderCache::instance()->get("hsv_texture");
}

float scaleToMap(float scale)
{
    return scale / getApp()->getGraphicsContext()->adjustedScale(1);
}
}

GameMapExpandLayer::GameMapExpandLayer()
{
    constexpr int captionSize = 30;
    getApp()->getTextureManager()->loadTextureSheet("general.plist");
    Node* const fence = Node::create();
    fence->setVisible(false);
    addChild(fence);
    // The fence, captions and signposts are held weakly, since as children they already belong to
    // this node.
    m_fence = fence;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    for (auto& caption : m_captions)
    {
        Label* const label = Label::create(Zentik::localized("expand_ranch_tip"), font.fontFile, captionSize);
        label->setColor(font.color);
        addChild(label);
        caption = label;
    }
    for (auto& signpost : m_signposts)
    {
        Sprite* const sprite = makeSprite("farmaides3.png");
        addChild(sprite);
        signpost = sprite;
    }
    // Everything starts hidden, because there is no size to place it by until initExpand runs.
    showDecorations(false);
}

GameMapExpandLayer::~GameMapExpandLayer() = default;

void GameMapExpandLayer::onEnter()
{
    GameMapExpand::onEnter();
    if (isVisiting())
        showDecorations(false);
    controller()->setGameMapExpandLayer(this);
}

void GameMapExpandLayer::onExit()
{
    // Another layer may have registered itself by now, and its entry must not be wiped by this one
    // leaving.
    if (controller()->getGameMapExpandLayer() == this)
        controller()->setGameMapExpandLayer(nullptr);
    GameMapExpand::onExit();
}

// Its place

void GameMapExpandLayer::setPosition(const Point& position)
{
    constexpr float part = 0.18f;
    // The shift is 0.18 of one growth step: 0.18 * 4 * 14 is about 10 points down. The tile height
    // is 0 until initExpand sets it, so a position set before that is not shifted.
    GameMapExpand::setPosition(position - Point(0, part * static_cast<float>(step * m_tileHeight)));
}

void GameMapExpandLayer::setContentSize(const engine::Size& size)
{
    // The corners are measured from the centre of the diamond. A size of 1320 by 616 puts the
    // bottom at (0, -308) and the right at (660, 0).
    GameMapExpand::setContentSize(size);
    m_bottom = {0, -size.height / 2};
    m_right = {size.width / 2, 0};
    m_left = {-size.width / 2, 0};
    m_top = {0, size.height / 2};
}

void GameMapExpandLayer::initExpand(int width, int height)
{
    // A farm at full size keeps its earlier measurements and only loses its decorations.
    if (MapTileController::isFullyGrown())
        return showDecorations(false);
    m_fence->removeAllChildren();
    m_fence->setVisible(true);
    showDecorations(true);
    m_clicks = 0;
    m_tileWidth = tileWidth;
    m_tileHeight = tileHeight;
    // The sizes are those after the next growth. A map of 40 by 40 becomes 44 by 44, so sides is
    // 88 and the diamond measures 30 * 88 / 2 = 1320 by 14 * 88 / 2 = 616.
    m_mapWidth = width + step;
    m_mapHeight = height + step;
    const int sides = m_mapWidth + m_mapHeight;
    m_screenWidth = tileWidth * sides / 2;
    m_screenHeight = tileHeight * sides / 2;
    setContentSize({static_cast<float>(m_screenWidth), static_cast<float>(m_screenHeight)});
    // This must come after setContentSize, which works out the corners used here.
    placeDecorations();
}

// Signposts and captions

void GameMapExpandLayer::showDecorations(bool visible)
{
    for (const auto& signpost : m_signposts)
        signpost->setVisible(visible);
    // Captions stay hidden in both cases; drawAndRunAnimation is what shows them.
    for (const auto& caption : m_captions)
        caption->setVisible(false);
}

void GameMapExpandLayer::setDecorationOpacity(uint8_t opacity)
{
    for (const auto& signpost : m_signposts)
        signpost->setOpacity(opacity);
    for (const auto& caption : m_captions)
        caption->setOpacity(opacity);
}

void GameMapExpandLayer::placeDecorations()
{
    constexpr int fromCorner = 4; ///< steps
    // At least 1, so that a map narrower than one growth step does not lead to a division by zero.
    const auto steps = static_cast<float>(std::max(m_mapWidth / step, 1));
    const Point alongLeft = (m_left - m_bottom) * (1 / steps);
    const Point alongRight = (m_right - m_bottom) * (1 / steps);
    const auto place = [](Node* node, const Point& position, bool atRight)
    {
        node->setPosition(position);
        node->setRotation(atRight ? -edgeTurn : edgeTurn);
        node->setSkewX(atRight ? -edgeSkew : edgeSkew);
    };
    for (int i = 0; i < 4; ++i)
    {
        const bool atRight = i >= 2;
        // Each edge gets two posts, 4 steps from either end. At width 44 an edge has 11 steps, so
        // the posts stand at 4 and 7. Indexes 0 and 1 are on the left edge, 2 and 3 on the right.
        const float distance = i % 2 ? steps - fromCorner : fromCorner;
        place(m_signposts[i], m_bottom + (atRight ? alongRight : alongLeft) * distance, atRight);
        m_signposts[i]->setScale(scaleToMap(1.2f));
    }
    for (int i = 0; i < 2; ++i)
    {
        // Caption 0 sits in the middle of the left edge and caption 1 in the middle of the right.
        place(m_captions[i], m_bottom.midpoint(i ? m_right : m_left), i);
        m_captions[i]->setAnchorPoint({0.5f, 0.4f});
    }
    setDecorationOpacity(faint);
}

void GameMapExpandLayer::expendCheck()
{
    if (MapTileController::isFullyGrown())
        showDecorations(false);
}

// The time restarts at 0 with each call, so the pulse begins at the same phase. If the shader is
// not found, the layer keeps its normal look and no update is scheduled.
void GameMapExpandLayer::blink(bool on)
{
    m_isBlinking = on;
    unscheduleUpdate();
    m_blinkTime = 0;
    if (!on)
        return FX::resetRecursiveShader(this);
    if (engine::ShaderProgram* const pulse = pulseProgram())
    {
        FX::setRecursiveShader(this, pulse, 0);
        scheduleUpdate();
    }
}

void GameMapExpandLayer::update(float dt)
{
    // Only the time is counted here; refresh turns it into the shader's value.
    m_blinkTime += dt;
}

void GameMapExpandLayer::refresh()
{
    // The sine is moved from -1..1 to 0..1 and then scaled to 0..0.7. It begins near 0.64, as
    // sin(1) is about 0.84, and repeats about every 1.8 seconds.
    if (engine::ShaderProgram* const pulse = m_isBlinking ? pulseProgram() : nullptr)
        pulse->setUniform(pulse->uniformLocation("time"), (std::sin(m_blinkTime * 3.5f + 1) * 0.5f + 0.5f) * 0.7f);
    // Signposts are tinted grey while the snow layer is enabled; white leaves the picture's own
    // colours.
    const engine::Color3B color =
        SnowAccLayer::sharedInstance()->isEnabled() ? engine::Color3B{185, 177, 181} : engine::Color3B{255, 255, 255};
    for (const auto& signpost : m_signposts)
        signpost->setColor(color);
}

// A tap on the strip

bool GameMapExpandLayer::isRectInMap(const MapPosition& cell)
{
    const auto isInStrip = [](int across, int along, int size)
    { return across >= size - step && across <= size && along >= 1 && along <= size; };
    if (isInStrip(cell.x, cell.y, m_mapWidth) || isInStrip(cell.y, cell.x, m_mapHeight))
        return true;
    if (m_clicks == 1)
    {
        // Any count other than 0 makes clicked take its resetting branch, so a tap elsewhere sets
        // the count back to 0 and does not draw the fence again.
        m_clicks = openingPanel;
        clicked();
    }
    return false;
}

void GameMapExpandLayer::clicked()
{
    // During a guide a tap changes nothing, not even the count.
    if (CGuideService::instance()->isInGuideMode())
        return;
    // The farm can grow only while there is a current expansion story, which is told by its id not
    // being empty.
    const bool canGrow = !CTaskService::instance()->getCurrExpandStory().getId().empty();
    if (isVisiting() || !canGrow)
        return drawTile(false);
    // The count is compared before it is raised: the first tap finds 0, leaves 1 and draws the
    // fence, and the next finds 1 and goes back to 0.
    if (m_clicks++ == 0)
        drawTile(true);
    else
        m_clicks = 0;
}

void GameMapExpandLayer::enterExpandLayer()
{
    GameScene* const farm = GameScene::sharedInstance();
    // The player may have moved on during the delay. The panel opens only if no other layer,
    // loading or scene interaction is in the way and the player is still at this strip.
    const bool hasGoneOn = farm->hasLayer() || farm->loadingScene_ || farm->getIsSceneInteractionState();
    if (!hasGoneOn && isPlayerStillAt(*this))
        farm->showMapExpandLayer();
    // The fence and the count are reset whether or not the panel opened, so that the next tap
    // counts as a first one.
    drawTile(false);
    m_clicks = 0;
}

void GameMapExpandLayer::drawTile(bool on)
{
    constexpr float untilPanel = 0.2f;
    setDecorationOpacity(on ? clear : faint);
    if (!on)
        return clearFence();
    drawFence();
    // The delay lets the fence be seen before the panel covers it. The action runs on the fence
    // node itself, not on its pieces, so clearing the pieces does not stop it.
    m_fence->runAction(
        engine::Sequence::create({engine::Delay::create(untilPanel),
                                  engine::CallFunction::create({this, &GameMapExpandLayer::enterExpandLayer})}));
}

// Unlike drawTile, this state lasts until it is called with false, and it neither counts clicks
// nor opens the panel.
void GameMapExpandLayer::drawAndRunAnimation(bool on)
{
    blink(on);
    setDecorationOpacity(on ? clear : faint);
    for (const auto& caption : m_captions)
    {
        caption->setVisible(on);
        if (on)
            caption->setString(Zentik::localized("expand_ranch_tip"));
    }
    if (on)
        drawFence();
    else
        clearFence();
}

void GameMapExpandLayer::clearFence()
{
    // Off the stage nothing is removed; the pieces stay until drawFence or initExpand empties the
    // fence.
    if (!isOnStage())
        return;
    m_fence->removeAllChildren();
    getApp()->getTextureManager()->unloadTextureSheet("MapExtend");
}

void GameMapExpandLayer::addFencePiece(const char* picture, const Point& position, bool atRight)
{
    Sprite* const piece = makeSprite(picture);
    piece->setFlipX(atRight);
    // Right pieces are mirrored and hang from their top right corner, while left ones are placed
    // by their centre. The offsets in drawFence therefore differ between the edges and cannot be
    // swapped.
    piece->setAnchorPoint(atRight ? Point(1, 1) : Point(0.5f, 0.5f));
    piece->setPosition(position);
    piece->setScale(scaleToMap(2));
    m_fence->addChild(piece);
}

/// In a node of half the scale: a piece in the corner, then one for every step along both lower edges.
void GameMapExpandLayer::drawFence()
{
    m_fence->removeAllChildren();
    getApp()->getTextureManager()->loadTextureSheet("MapExtend.plist");
    const int type = getApp()->getGraphicsContext()->getResolutionType();
    const bool isSmallScreen = type == Zentik::ResolutionTypeAndroid || type == Zentik::ResolutionTypeiPhone;
    // The factor draws the pieces slightly closer together, so the fence covers a little less than
    // the whole edge.
    const float gap = isSmallScreen ? 0.97f : 0.961f;
    const int steps = m_mapWidth / step;
    const Point alongLeft = steps ? (m_left - m_bottom) * (gap / static_cast<float>(steps)) : Point();
    const Point alongRight = steps ? (m_right - m_bottom) * (gap / static_cast<float>(steps)) : Point();
    // The index counts half steps, because the node is shown at half scale. With 11 steps it runs
    // from 0 to 21, and the last left piece, at 22 half steps, lies 11 steps along. Index 1 draws
    // nothing, and with 0 steps the loop does not run.
    const int last = 2 * steps - 1;
    for (int i = 0; i <= last; ++i)
    {
        const auto number = static_cast<float>(i);
        if (i == 0)
            addFencePiece("farmaides2.png", {}, false);
        else if (i == last)
        {
            addFencePiece("farmaides0.png", Point(53.36f, -24.94f) + alongLeft * (number + 1), false);
            addFencePiece("farmaides0.png", Point(12.88f, 6.02f) + alongRight * (number + 2), true);
        }
        else if (i >= 2)
        {
            addFencePiece("farmaides1.png", Point(28.98f, -13.545f) + alongLeft * number, false);
            addFencePiece("farmaides1.png", Point(6.9f, 3.225f) + alongRight * (number + 1), true);
        }
    }
    m_fence->setScale(0.5f);
    m_fence->setAnchorPoint({0, 0});
    // The pieces are laid out from (0, 0), so placing the node at the bottom corner puts the
    // corner piece there.
    m_fence->setPosition(m_bottom);
}

// The farm has grown

void GameMapExpandLayer::expandAnimation()
{
    constexpr float duration = 2;
    stopAllActions();
    GameMap* const map = mapOnScreen();
    // Markers still in the list mean that the effect is running, and a second set is not added.
    if (!m_markers.empty() || !map)
        return;
    const int far = map->getMapWidth() - 1;
    // There is one marker per growth step on each far edge. A map of 40 by 40 gets them at 0, 4,
    // up to 36, which makes 20.
    for (int row = 0; row < map->getMapHeight(); row += step)
    {
        addMarker(far, row);
        addMarker(row, far);
    }
    auto* const dust = engine::autoreleased(new StarDustContainer);
    dust->setVertices(m_bottom, m_right, m_left, m_top);
    dust->setLineState(0, 1, true);
    dust->setLineState(0, 2, true);
    dust->setPosition(map->convertToScreen(MapPosition(m_mapWidth / 2, m_mapHeight / 2)));
    dust->onAnimationEnter();
    map->addChild(dust, BIGGER_ZORDER);
    runAction(
        engine::Sequence::create({engine::Delay::create(duration),
                                  engine::CallFunction::create({this, &GameMapExpandLayer::endExpandAnimation})}));
}

void GameMapExpandLayer::addMarker(int x, int y)
{
    GameMap* const map = mapOnScreen();
    const MapObjectLayout marker = loadMapObjectLayout(QMUtils::getAvailableResourcePath("expand.ccbi"), this);
    if (!marker.root || !marker.animations)
        return;
    // The map and this layer are different nodes, so the cell's place goes through world space to
    // reach this layer's coordinates. The caller has already checked that a map is on screen.
    marker.root->setPosition(convertToNodeSpace(map->convertToWorldSpace(map->convertToScreen(MapPosition(x, y)))));
    marker.root->setScale(engine::Director::instance()->getContentScaleFactor());
    addChild(marker.root);
    m_markers.emplace_back(marker.root);
}

void GameMapExpandLayer::endExpandAnimation()
{
    // The list is emptied before the markers are removed, which also lets expandAnimation start
    // again.
    for (const engine::Ref<Node>& marker : std::exchange(m_markers, {}))
        marker->removeFromParent();
}
