#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Game/UI/Text/CFontManager.h"

#include <cstdint>

namespace engine
{
class Action;
class CallFunction;
class Node;
class RenderTexture;
class ShaderProgram;
class Sprite;
}
class AreaBase;
class CollectProductDemo;

/// Small visual effects that the whole game calls: outlines, glows, rewards that fly to their counters, spinners,
/// badges and the figures of the farm. What flies or floats removes itself at the end.
class FX
{
public:
    // Outlines and glows

    /// Draws a sprite with all below it in one flat colour, into whatever is being drawn.
    static void drawNodeWithColor(engine::Node* node, const engine::Color3B& color, uint8_t opacity);
    /// A sprite to put behind the node: its shape, as much wider as told. Null without a node. Labels of the same text,
    /// font and size share one picture.
    static engine::Sprite* createStrokeFx(engine::Node* node, float width, const engine::Color3B& color,
                                          uint8_t opacity);
    /// An outline around the outline.
    static engine::Sprite* createStrokeFxTwice(engine::Node* node, float width, const engine::Color3B& color,
                                               uint8_t opacity);
    /// Puts it into the node's parent, a little aside.
    static engine::Sprite* createStrokeFxWithAddParent(engine::Node* node, float width, const engine::Color3B& color,
                                                       uint8_t opacity);
    /// A title of two layers, as wide as the node.
    static engine::Node* createTitleStrokeFx(engine::Node* node, const char* text, const CFontManager::fontConfig& main,
                                             const CFontManager::fontConfig& back);

    /// A blurred silhouette. The caller owns one count of it, which removeOuterGlowFromNode() gives up with the glow.
    static engine::RenderTexture* createOuterGlowNode(engine::Node* node, const engine::Color3B& color, float radius,
                                                      float scale);
    /// Without a glow it makes one.
    static engine::RenderTexture* addOuterGlowForNode(engine::Node* node, const engine::Color3B& color, float radius,
                                                      float scale, engine::RenderTexture* glow = nullptr);
    static void removeOuterGlowFromNode(engine::Node* node, bool cleanup);
    /// A picture that keeps pulsing.
    static engine::Sprite* createOuterGlow(const char* file);
    static void releaseGlowResource(const char* name);

    // For a node and all nodes below it. A null node is ignored.

    static void setRecursiveOpacity(engine::Node* node, uint8_t opacity);
    /// Scales the sprites and keeps their children in place.
    static void setRecursiveScale(engine::Node* node, float scaleX, float scaleY);
    static void setRecursiveColor(engine::Node* node, const engine::Color3B& color);
    static void setRecursiveShader(engine::Node* node, engine::ShaderProgram* program, int depth = 0);
    static void resetRecursiveShader(engine::Node* node);
    /// Changes what is displayed, over some seconds or at once. The nodes keep their own opacity.
    static void setRecursiveShaderOpacity(engine::Node* node, float duration, int opacity);
    /// Changes their own opacity.
    static void recursiveRunFadeTo(engine::Node* node, float duration, int opacity);
    static void recursiveStopAllActions(engine::Node* node);
    static void recursiveSetGrayMode(engine::Node* node, bool on);

    /// Adds the turns of the node and of all above it.
    static void getWorldspaceRotation(engine::Node* node, float& rotation);
    /// Multiplies by the scales of the node and of all above it.
    static void getWorldspaceScale(engine::Node* node, float& scaleX, float& scaleY);
    /// Eight numbers: bottom left, bottom right, top left, top right.
    static void getTexCoordFromSprite(engine::Sprite* sprite, float* coords);
    /// The world point lies in the node's own rectangle, whatever its children cover.
    static bool isNodeTouched(engine::Node* node, float x, float y);

    // Programs for drawing at once, and the pictures of the effects

    static void useColorShader();
    static void useTexShader();
    static void useTexColorShader();
    /// At the start, and again for every new GL context.
    static bool initFxResource();
    static void initRainResource();
    static void releaseRainResource();
    static void releaseBoyResource();
    /// Forgets the layouts that were read.
    static void cleanCCBCache();

    // Flights to the counters. The sprite already has a parent whose space is the world's, and starts at x, y there.
    // Opacities go from 0 to 1. It leaves after the delay and becomes visible after `show`, both in seconds. Each
    // answers the sprite.

    static engine::Sprite* moveToGoldIcon(engine::Sprite* sprite, float x, float y, float startOpacity,
                                          float endOpacity, float delay, float show, bool sound);
    static engine::Sprite* moveToExpIcon(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                         float delay, float show, bool sound);
    static engine::Sprite* moveToCharmIcon(engine::Sprite* sprite, float x, float y, float startOpacity,
                                           float endOpacity, float delay, float show, bool sound);
    /// Null when no close friend is shown.
    static engine::Sprite* moveToFriendXPIcon(engine::Sprite* sprite, float x, float y, float startOpacity,
                                              float endOpacity, float delay, float show, bool sound);
    static engine::Sprite* moveToPosExpIcon(engine::Sprite* sprite, const engine::Point& target, float x, float y,
                                            float startOpacity, float endOpacity, float delay, float show, bool pulse,
                                            bool sound, float duration);
    static engine::Sprite* moveToPosCharmIcon(engine::Sprite* sprite, const engine::Point& target, float x, float y,
                                              float startOpacity, float endOpacity, float delay, float show, bool pulse,
                                              bool sound, float duration);
    static engine::Sprite* moveToResortPoint(engine::Sprite* sprite, float x, float y, float startOpacity,
                                             float endOpacity, float delay, float show);
    static engine::Sprite* moveToDp(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                    float delay, float show);
    /// The kind, such as "OP" or "gas1", names the counter that the sprite flies to.
    static engine::Sprite* moveToOPIcon(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                        float delay, float show, const char* kind, bool sound);
    /// "RC" or "TC". It leaves at once and never fades.
    static engine::Sprite* moveToRCIcon(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                        float delay, float show, const char* kind, bool sound);
    static engine::Sprite* moveToRCIcon(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                        float delay, float show, const char* kind, engine::CallFunction* arrived,
                                        const engine::Point& target, bool sound);
    static engine::Sprite* moveToBarn(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                      float delay, float show);
    static engine::Sprite* moveToGiftBox(engine::Sprite* sprite, float x, float y, float startOpacity, float endOpacity,
                                         float delay, float show);
    /// The star at the end goes to the counter that `data` names, or to the sprite's own place when it is empty.
    static engine::Sprite* moveToAction(engine::Sprite* sprite, const engine::Point& from, const engine::Point& to,
                                        float startOpacity, float endOpacity, float delay, float show,
                                        engine::CallFunction* shown, const char* data);

    static engine::Sprite* moveUpAndDisappear(engine::Sprite* sprite, float x, float y, float rise, float delay);
    /// Leaves the sprite alone and sinks a copy of it, with a text beside it if there is one.
    static void moveDownAndDisappear(engine::Node* parent, engine::Sprite* sprite, const engine::Point& point,
                                     const char* text = nullptr);
    /// An action to run.
    static engine::Action* jumpUp(float duration, float height);
    /// A star that flies off.
    static void addSparkle(engine::Node* parent, float x, float y);

    // Products to the barn

    /// The item's icon pops up at the node and flies to the barn.
    static void flyToBarn(engine::Node* node, int itemId, const char* name, int count);
    /// The flight alone. The demo may be null; it ends with the flight. Null when there is no barn to fly to.
    static engine::Sprite* flyToBarn(engine::Sprite* sprite, float x, float y, CollectProductDemo* demo,
                                     bool forNeighbour, float duration, engine::CallFunction* arrived);

    // Spinners, badges and hints

    /// A spinner while something loads, no larger than fits the node. One for each number: a second call answers the
    /// first one. Null without its picture.
    static engine::Node* addWaittingAnimation(engine::Node* node, float x, float y, float maximumScale = 1,
                                              int zOrder = 0, int number = 0);
    static void delWaittingAnimation(engine::Node* node, int number = 0);
    /// No effect.
    static void addWaittingAnimationNewLoading(engine::Node*, float, float, float, int) {}
    static void addLoadingAnimation(engine::Node* node, float x, float y, float scale, int zOrder);
    static void delLoadingAnimation(engine::Node* node);

    /// The red badge with a count. Null for 0 and less.
    static engine::Sprite* createMsgNumTip(int count);
    static bool setMsgNumTip(engine::Sprite* badge, int count);

    /// Swallows the touches on the node.
    static void addMaskBg(engine::Node* node);
    /// A script draws the level badge.
    static bool addLvInfo(int level, engine::Node* node);
    /// The ring around what is ready.
    static void showWaveFx(engine::Node* node, const engine::Point& point, float scale);
    static void hideWaveFx(engine::Node* node);
    /// The node hops now and then to invite a tap.
    static void waitForClickAnim(engine::Node* node);
    /// The offset counts from the anchor node's place.
    static void showBuildingUpgradeAnimation(AreaBase* object, engine::Node* anchor, float dx, float dy, float scale);
    /// Degrees each second.
    static void addRotatingGearToNode(engine::Node* node, float x, float y, float speed);
    /// Shows only the inner node in its place.
    static void hideAndShow(engine::Node* node, engine::Node* inner);
    /// A product was made: something may drop.
    static void randomDropHandler(engine::Node* node, int productId, int producerId);

    // The figures of the farm

    static engine::Node* createDad1();
    static engine::Node* createBoyJump();
    static engine::Node* createGrandPa0();
    static engine::Node* createGirlAnimation();
    static engine::Node* createBoyAnimation();
    static engine::Node* createBoyAnimationV2(bool);
    /// Null without its layout.
    static engine::Node* createMom0();
    static engine::Sprite* createGirl();
    static engine::Sprite* createGrandmaAnimation();
    static engine::Sprite* createBoyAnimationV0(bool animated);
    /// Phases 0 to 3 beat their wings in turn.
    static engine::Sprite* createBeeAnimation(int phase);
};
