#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Object.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>
#include <vector>

namespace engine
{
class Layer;
class Menu;
class MenuItem;
class Node;
}

class CPageScrollView;

/// Explains free gifts on four pages. Other slides are built on it.
class CSendGiftTipsLayer : public CBaseLayer,
                           public engine::ScrollViewDelegate,
                           public engine::MemberAssigner,
                           public engine::SelectorResolver,
                           public engine::AnimationDelegate
{
public:
    CSendGiftTipsLayer();
    ~CSendGiftTipsLayer() override;
    static CSendGiftTipsLayer* create();
    bool init() override;

    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    void onEnter() override;
    void onExit() override;

    std::string getTitleStr();
    /// Empty for a page that doesn't exist.
    std::string getTipsStr(int page);
    void onMenuClose(engine::Object* sender);

protected:
    bool addMask();
    virtual bool loadPanel();
    bool initTipIcons();
    virtual bool initScrollView();
    virtual bool initTitle();
    bool initMenu();
    /// Empty, over the whole page area. False when the layout has none.
    bool addPageView();
    /// After the container has been filled.
    void showPages();
    /// The height is a part of the title's box.
    bool addTitle(const std::string& text, float height);

    engine::Ref<engine::Node> m_title;
    engine::Ref<engine::Layer> m_pageViewLayer;
    engine::Ref<engine::Menu> m_panelMenu;
    engine::Ref<engine::MenuItem> m_continueBtn;
    engine::Ref<engine::MenuItem> m_jumpBtn;
    engine::Ref<engine::MenuItem> m_closeBtn;
    engine::Ref<engine::AnimationManager> m_animationManager;
    CPageScrollView* m_pageView = nullptr; ///< a child
    std::vector<std::string> m_icons;
    int m_pageCount = 4;
    bool m_isClosing = false;
};
