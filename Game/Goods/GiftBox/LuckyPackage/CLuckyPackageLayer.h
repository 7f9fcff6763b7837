#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Widget/IconData.h"

#include <map>
#include <vector>

namespace engine
{
class Event;
class Label;
class Node;
class Object;
class Sprite;
class Touch;
}

class CInfoBarGroup;
class CLuckyPackageRewardViewCell;
class CPageScrollView;

/// Shows a bundle of rewards on pages, credits them, and lets them fly to where they are counted.
class CLuckyPackageLayer : public CBaseLayer,
                           public engine::MemberAssigner,
                           public engine::SelectorResolver,
                           public engine::AnimationDelegate,
                           public engine::ScrollViewDelegate,
                           public engine::has_slots
{
public:
    CLuckyPackageLayer();
    ~CLuckyPackageLayer() override;
    /// The id is 0 for a bundle that isn't from the gift box.
    static CLuckyPackageLayer* create(int packageId, int count, int = 0);
    using CBaseLayer::init;
    bool init(int packageId, int count);

    // For panels made afterwards

    static void setUseNewLayer(bool useNew) { m_useNewLayer = useNew; }
    static void setNewLayerMaskOpacity(int opacity) { m_newLayerMaskOpacity = opacity; }

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    bool respondToBackBtn() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void setTitle(const char* title);
    void setTitleIcon(const char* frame);
    void setButtonStr(const char* text);
    void setBasePriority(int) {}
    void setCloseDelayTime(int seconds) { m_closeDelay = seconds; }
    void setFlyToLabBarn(bool fly) { m_flyToLabBarn = fly; }
    void setIfLight(bool light);
    void onMenuGetReward(engine::Object* sender);
    void onMenuClose(engine::Object* sender);

protected:
    void reductLuckypackage();
    bool refreshGiftBox();
    bool initMaskLayer();
    bool initPanel();
    bool initMenuItems();
    void showInfoBarAnimation();
    void addReward();
    void claimReward(float);

    bool initPageView();
    void initNewPageCell();
    void initPageCell();
    void getCurrentCells(int page, std::vector<CLuckyPackageRewardViewCell*>& cells);
    engine::Point getPosForItemIcon();
    void updatePageBtn();
    void onPreviousBtn(engine::Object* sender);
    void onNextBtn(engine::Object* sender);

private:
    static inline bool m_useNewLayer = true;
    static inline int m_newLayerMaskOpacity = 20000; ///< above 255: the usual one

    /// Takes the panel out of the popup queue or its parent.
    void leave();
    void closeAfterClaim(float);
    /// Null while the item's icon is on its way.
    engine::Sprite* makeFlightIcon(int itemId, IconType type);
    /// A counter or a picture that shows until the panel goes. Null for a reward that doesn't fly.
    engine::Node* makeFlightTarget(IconType type);
    /// Opens the lab barn's own animation. Where it shows, in the world.
    engine::Point flyToLabBarn(int itemId, int stored);

    int m_packageId = 0;
    int m_packageCount = 0;
    int m_claimIndex = 0; ///< of the reward that flies next
    LayoutMembers m_nodes{"previous", "next",       "menu",  "getRewardButton", "closeButton",
                          "okLabel",  "background", "title", "m_cellTemp"};
    engine::Weak<engine::Label> m_buttonLabel;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<CInfoBarGroup> m_infoBars;
    engine::Weak<CPageScrollView> m_pageView;
    engine::Weak<engine::Node> m_light;
    std::vector<rewardItem> m_rewards;
    std::map<int, int> m_labCounts; ///< what went into the lab barn at the claim, by item
    bool m_isClosing = false;
    bool m_areRewardsAdded = false;
    bool m_hasTouchMoved = false;
    bool m_isClaimStarted = false;
    bool m_isLight = true;
    bool m_isGiftBoxRefreshed = false;
    double m_closeDelay = 2; ///< seconds
    bool m_flyToLabBarn = false;
};

/// The bar that counts a kind of reward, -1 for none.
int getInfoBarType(IconType type);
int getInfoBarType(const char* kind);
