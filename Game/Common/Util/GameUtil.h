#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine
{
class Action;
class AnimationManager;
class Array;
class ClippingNode;
class Dictionary;
class Label;
class Layer;
class Menu;
class MenuItemImage;
class MenuItemSprite;
class MenuItemToggle;
class NineSliceSprite;
class Node;
class ScrollView;
class Set;
class SkeletonAnimation;
class Sprite;
class String;
class Texture;
class Touch;
class TouchDelegate;
enum class HorizontalAlignment;
enum class PixelFormat;
enum class VerticalAlignment;
}

class AreaBase;
class OuterAreaBase;
class PlayerData;
class StoreData;
enum SceneType : int;

/// A label to be made.
struct Label_Config
{
    const char* text = "";
    const char* font = "";
    float size = 0;
    engine::Color3B color;
};

/// What scripts and features share.
class GameUtil
{
public:
    // Captions. What scripts say of their outlines has no effect: all captions look the same.

    static void setLabelStrokeWithColor(engine::Label*, int) {}
    /// For the hooks of a menu item: its labels shrink while it is pressed.
    static void menuItemSelectedCallback(void* item);
    static void menuItemUnselectedCallback(void* item);
    /// The text as it stands, at a part of the button's size.
    static engine::Label* addLabelToMenuItemImage(engine::MenuItemImage* item, const char* text, const char* font,
                                                  float size, float x, float y, int outline, bool shrinksWhenPressed,
                                                  bool darkensWhenPressed, const engine::Color3B& color,
                                                  engine::HorizontalAlignment horizontal,
                                                  engine::VerticalAlignment vertical);
    static void menuItemSetGray(engine::MenuItemSprite* item, bool gray);
    static void enabledMenu(engine::Menu* menu);
    static void disabledMenu(engine::Menu* menu);
    /// Shows the first picture while it is on. Null without a menu.
    static engine::MenuItemToggle* addMenuToggleButton(engine::Menu* menu, const engine::MenuHandler& handler, bool on,
                                                       const char* onFrame, const char* offFrame, int tag,
                                                       const engine::Point& position);
    /// Makes one item of the menu's first two. Null when there are fewer.
    static engine::MenuItemToggle* convertToToggle(engine::Menu* menu, const engine::MenuHandler& handler);
    /// Two labels side by side. False when one can't be made.
    static bool nodeAddTwoLabel(engine::Node* node, engine::Label*& first, const Label_Config& firstConfig,
                                engine::Label*& second, const Label_Config& secondConfig);
    /// Null below 1 point.
    static engine::Sprite* createCharmPointIcon(int points, engine::Node* parent, int zOrder);

    /// These take the label's text as a key, show what it stands for, and shrink it until it fits the node. A size of 0
    /// is the label's own. They give the size that fits.
    static int adjustLabelToNodeWidth(engine::Node* node, engine::Label* label, int size);
    static int adjustLabelToNodeRect(engine::Node* node, engine::Label* label, int size);
    /// One size for all.
    static int batchAdjustLabelToNodeRect(engine::Array* nodes, engine::Array* labels);
    /// For all labels in the tree.
    static void setStringKeyRecursive(engine::Node* node, bool force);
    static engine::Label* getRecursiveLabelByTag(engine::Node* node, int tag);

    // Touches

    static bool nodeContainPoint(engine::Node* node, const engine::Point& point);
    static bool isTouchedNode(engine::Node* node, int x, int y);
    static engine::Point touchPoint(engine::Touch* touch);
    static engine::Point touchesPoint(engine::Set* touches);
    /// False when it takes no touches.
    static bool setSwallowTouchEventEnabled(engine::TouchDelegate* delegate, bool enabled);
    static bool setSwallowTouchEventEnabled(engine::Layer* layer, bool enabled);
    static void setTouchDispatcherPrivilegeMode(bool enabled);
    /// The menus below the node get touches before all others.
    static void setHighestOrderForMenuRecursive(engine::Node* node);
    static void recurDisableNodeTouch(engine::Node* node);
    /// Until unblockTouch(), once for each call, or another scene.
    static void blockTouch();
    static void unblockTouch();
    static void stopScrollViewScrolling(engine::ScrollView* view);
    static void setCCScrollViewLockedForLua(engine::ScrollView* view, bool locked);
    static void setScrollViewTouchFix(engine::ScrollView* view, bool enabled);

    // The farm's camera

    /// The same as sceneMoveToNode(), for a point.
    static void sceneMoveToPosition(const engine::Point& worldPoint, float x, float y, float duration, float scale,
                                    const engine::Callback<>& done = {});
    static void gameSceneMoveToMapPos(const engine::Point& tile, const engine::Point& windowPart, float scale,
                                      float duration, const engine::Callback<>& done = {});
    static void gameSceneMoveToMapCenter();
    static void saveSceneStatus();
    static void restoreSceneStatus(float duration);
    /// Lets the camera zoom out until the whole map fits the window, for a picture; and undoes that.
    static void adjustPanZoomLayerMinScale();
    static void recoverPanZoomLayerScale();
    /// A picture of the whole farm.
    static void createCaptureImage(const std::string& path, float zoom);
    static void changeMapStatus(int state);
    static void publishGameMapStateEvent(int state);
    static void gShowHUDLayer(bool visible);

    // Animations

    static engine::Action* getArrowAction(float scaleDuration, float scale, float moveDuration,
                                          const engine::Point& offset);
    static void setupArrowAnimation(engine::Sprite* sprite, bool vertical, float, bool flipped);
    /// The guide's hand.
    static engine::Sprite* showArrowToObject(engine::Node* parent, const engine::Point& position, bool turned);
    static engine::Sprite* showArrowToMapPosition(int x, int y);
    static void runWarningSignAction(engine::Node* node, int tag);
    static void showBubbleAnimation(engine::Node* node, float duration, bool adjustsToContentScale);

    static void setupClaimRewardAnimation(engine::Node* node, const engine::Point& target);
    /// The last function gets the node, to take it away.
    static void runRewardFlyToPosition(engine::Node* node, const engine::Point& target, int amount, float scale,
                                       const engine::Callback<>& arrived = {},
                                       const engine::Callback<engine::Node*>& done = {});
    /// From its panel to a place of the HUD, such as the gift box, which lights up.
    static void flyOverHud(engine::Node* reward, const engine::Point& target);
    /// An amount of 0 isn't shown.
    static void playIconsFlyToAnimation(engine::Node* parent, const engine::Point& from, const engine::Point& to,
                                        const char* frameName, int amount, int zOrder, int count, float duration);
    static void playAddGardenExpAnimation(engine::Node* parent, const engine::Point& from, const engine::Point& to,
                                          const char* frameName);
    /// Never null.
    static engine::Sprite* getProductIconForAnim(int itemId, int productId, const char* type);

    static engine::Action* createJumpAction(engine::Node* node);
    static void menuButtonJumpAction(engine::Node* button);
    static void rapidJumpAction(engine::Node* node);
    static void runBarnJumpAnimation(engine::Node* node, float delay);
    static void showStarAnimation(AreaBase* object);
    static void showDustAnimation(engine::Node* parent, AreaBase* object, const engine::Point& position);
    static void deductOpAnimation(AreaBase* object, int amount);
    static void setNodeBlinkRecur(engine::Node* node, bool on, const engine::Color3B& color);

    // Texts

    /// "1h2m", "2m30s" or "45s".
    static std::string getTimeStrFromSecond(int seconds);
    /// Minutes of the hour and seconds, "02:05". Null below 0.
    static engine::String* getCountDownStr(int seconds);
    static engine::String* getDateStr();
    /// With the separators of the player's language.
    static std::string formatNumber(int64_t number);
    /// No line has more characters than told.
    static std::string getWrapedUTF8String(const std::string& text, int, int charactersPerLine);
    static std::string upperString(std::string& text);
    static std::string getLowerCase(const std::string& text);
    /// A search word in capitals, with single blanks.
    static std::string preprocessKeyWord(const std::string& keyword);
    /// Without blanks and line feeds.
    static std::string trimStr(const std::string& text);
    static std::vector<std::string> split(const std::string& text, char separator);
    /// Replaces the texts by a single one that joins them.
    static void mergeStringToOne(std::vector<std::string>& texts);
    static std::string connectString(const std::string& first, const std::string& second);
    static engine::Object* dictObjectForKey(engine::Dictionary* dictionary, const char* key);
    /// Empty for null.
    static std::string getMd5(const char* text);
    static std::wstring StringToWstring(const std::string& text);
    static std::string WstringToString(const std::wstring& text);

    // Visits and purchases

    static void buyProduct(StoreData* item);
    static void buyMultipleProduct(StoreData* item, const char* products);
    /// Whether a neighbour with that application can be visited.
    static bool canVisit(const char* version);
    static void showVisitLimit();
    static SceneType farmToVisit(const PlayerData& neighbor, bool secondFarmFirst);
    static void visitNeighbor(const char* uid, bool secondFarmFirst);
    static void visitNeighbor(PlayerData* player);

    // What scripts decide or ask for. The entries of the to-do list are dictionaries.

    static bool updateTodo(engine::Dictionary* entry, bool add);
    static bool removeTodo(engine::Dictionary* entry) { return updateTodo(entry, false); }
    static bool isTodoAllowed(engine::Dictionary* entry);
    static void playTodoAddAnimation(int x, int y);
    static void saveTodoData();

    /// The texture sheet that a building's skin needs, maybe none, and its layout or picture. False without a skin.
    static bool getBuildingCCBIName(const std::string& building, std::string& sheet, std::string& skin, bool flag);
    /// 0 for none.
    static int getBuildingSkinId(const std::string& building);
    static void onBuildingSkinChanged(const std::string& building, int skinId);
    static void loadBuildingSkin(AreaBase* object);
    static void loadBuildingSkin(OuterAreaBase* building);
    /// Isn't on the map. Null for an unknown item.
    static AreaBase* createBuildingByArea(int itemId);

    static void addIconAsync(engine::Node* node, int itemId);
    static void addIconByPath(engine::Node* node, const char* path, const char* fallbackPath);
    static void addLimitTaskIconAsync(engine::Node* node, int taskId);
    static void addLimitTaskBannerAsync(engine::Node* node, int taskId);
    static void addLimitTaskNpcAsync(engine::Node* node, int taskId, const engine::Point& position);
    static std::string filterStrForAndroid(const std::string& text);

    static int lua_bit_and(int first, int second) { return first & second; }
    static int lua_bit_or(int first, int second) { return first | second; }
    static int lua_bit_not(int value) { return ~value; }
    static void callScriptHandleUtil(int handler, const char* event, engine::Object* source);
    static void reportCrashDebugMessageInLua(const char* text);
    static bool openAppURL(const char* url, const char*);
    static void exitFishing();
    static bool gIsAllowSocialShare() { return false; }
    static void lua_break() {}
    static void copyNpcResourceFileToCache() {}
    static void copyLuaFileToCache() {}
    static void setReloadWhileConfigUpdate(bool enabled);

    static void playBackGroundSoundIfEnable(SceneType scene);
    static void playBackGroundMusic(const char* path);

    // Gifts. Each sends a request; the uids are texts.

    static void sendGiftWithMessage(const char* receivers, const char* giftId, const char* wishIds,
                                    const char* giftType, const char* message, bool notify);
    static void sendGiftWithGiftType(engine::Array* receivers, const char* giftId, const char* giftType, bool notify);
    static void getGiftHistoryWithScriptHandler(const char* panelName, int handler);

    // Nodes

    /// With its child sprites.
    static engine::Sprite* deepCopyFromSprite(engine::Sprite* sprite, bool full);
    /// Returns null for any other class than a plain node or a sprite.
    static engine::Node* deepCopyFromNode(engine::Node* node);
    static const char* getNodeType(engine::Object* object);
    static void getCCNodeBounds(engine::Node* node, float& minX, float& maxX, float& maxY, float& minY, float scaleX,
                                float scaleY, float offsetX, float offsetY);
    /// The size of the visible part of the node's tree; also sets the centre.
    static engine::Size getCCNodeSize(engine::Node* node, engine::Point& centre);
    static void setHideRecursive(engine::Node* node, bool hidden);
    static void setRotationX(engine::Node* node, float angle);
    static void setRotationY(engine::Node* node, float angle);
    static engine::Sprite* getSpriteFromID(int id);
    static engine::Sprite* createSelectBox(int width, int height, const engine::Color3B& color, unsigned char opacity);
    static engine::Sprite* createSelectCube(int width, int height, const engine::Color3B& color, unsigned char opacity);
    static engine::ClippingNode* createClippingNode(engine::Node* stencil, float alphaThreshold, bool inverted);

    static bool containsTimeline(engine::AnimationManager* manager, const char* name);
    static float getDurationOfTimeline(engine::AnimationManager* manager, const char* name);
    /// 0 start, 1 interrupt, 2 end, 3 dispose, 4 complete, 5 event.
    static void setSkeletonAnimationHandler(engine::SkeletonAnimation* animation, int kind, int handler);
    static engine::Node* getSpineSlotNode(engine::SkeletonAnimation* animation, const char* slot);
    static engine::Size getSpineSlotSize(engine::SkeletonAnimation* animation, const char* slot);
    static engine::Color3B getCCScale9Color(engine::NineSliceSprite* sprite);
    static engine::Sprite* getCCScale9Image(engine::NineSliceSprite* sprite);
    static engine::Rect getScale9Rect(engine::NineSliceSprite* sprite);
    static void setForceConvert8888To4444(bool);
    static bool getForceConvert8888To4444();
    static float getGraphicScale();

    /// Blurs RGBA8888 pixels; other formats are left alone.
    static void GaussianFilter(const unsigned char* source, unsigned char* destination, engine::PixelFormat format,
                               int width, int height, int radius);
};
