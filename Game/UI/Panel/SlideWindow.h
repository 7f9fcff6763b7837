#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Scroll/CPageScrollView.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Label;
class Menu;
class MenuItemSprite;
class MenuItemToggle;
}

/// One slide of a help window. Scripts know the fields by their names.
class SlideData : public engine::Object
{
public:
    static SlideData* create(engine::Node* node, const char* title, engine::AnimationManager* animationManager,
                             bool showFlip);

    bool bShowFlipBtn = true;
    engine::Ref<engine::Node> pSildeLayer;
    engine::Ref<engine::AnimationManager> pAnimationMgr;
    std::string strTitle;
};

/// A help window that pages through picture slides.
class SlideWindow : public CBaseLayer,
                    public engine::ScrollViewDelegate,
                    public CPageViewDelegate,
                    public engine::AnimationDelegate
{
public:
    /// Without slides yet.
    static SlideWindow* create();
    /// Null without slides. A queued window leaves through the popup queue.
    static SlideWindow* create(engine::Array* slides, bool queued);
    static SlideWindow* create(const std::vector<SlideData*>& slides);
    /// One slide for each child of the layout's root, each with its title; the last title is also that of all further
    /// slides.
    static engine::Array* loadSlides(const char* layoutFile, const std::vector<const char*>& titles);

    SlideWindow();
    ~SlideWindow() override;
    using CBaseLayer::init;
    bool init(bool queued);
    void initData(engine::Array* slides);

    /// Pages count from 0 here ...
    void dispPage(int page);
    /// ... and from 1 here.
    engine::Node* getPageByNum(int number);

    /// A disabled button comes to life on the last slide.
    void showConfirmBtn(const char* text, const engine::Callback<>& handler, bool enabled);
    /// The handler gets the box.
    void showCheckbox(const char* text, engine::MenuHandler handler, bool initiallyOn, bool captionAtRight);
    /// Without a text the button says OK.
    void showOkButton(const engine::Callback<>& handler, const char* text = nullptr);
    /// Called at each turn while the confirm button was disabled.
    void setBtnEnableHandler(const engine::Callback<>& handler) { m_buttonEnableHandler = handler; }
    /// A script function for when the window has left the stage.
    void setCloseHandler(int handler) { m_closeScript.reset(handler); }
    /// Called after a press on the close button or the back key.
    void setCloseHandler(const engine::Callback<>& handler) { m_closeHandler = handler; }

    void close() override;
    /// The same as the close button.
    bool respondToBackBtn() override;
    void onEnter() override;
    void onExit() override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void pageViewFlipOver(CPageScrollView* view) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void refreshLayer();
    void refreshBtns();
    void onMenuPressed(engine::Object* sender);
    void onConfirmBtnPressed(engine::Object* sender);

private:
    bool loadPanel();
    bool addPageView();
    engine::MenuItemSprite* findButton(int tag);

    engine::Ref<engine::Array> m_slides;
    bool m_isQueued = false;
    bool m_isClosing = false;

    engine::Ref<engine::AnimationManager> m_animationManager; ///< until the window leaves the stage
    engine::Ref<engine::Node> m_frame;                        ///< what the window's parts lie in
    engine::Ref<engine::Menu> m_menu;
    engine::Ref<engine::MenuItemSprite> m_nextButton;
    engine::Ref<engine::MenuItemSprite> m_previousButton;
    engine::Ref<engine::MenuItemSprite> m_closeButton;
    engine::Ref<engine::MenuItemSprite> m_okButton;
    engine::Ref<engine::Label> m_title;
    engine::Ref<engine::Label> m_pageLabel;
    engine::Ref<CPageScrollView> m_pageView;

    // These are there once they were asked for.
    engine::Ref<engine::MenuItemSprite> m_confirmButton;
    engine::Ref<engine::MenuItemToggle> m_checkbox;

    engine::Callback<> m_confirmHandler;
    engine::MenuHandler m_checkboxHandler;
    engine::Callback<> m_okHandler;
    engine::Callback<> m_buttonEnableHandler;
    engine::Callback<> m_closeHandler;
    engine::ScriptHandler m_closeScript;
};

/// As SlideWindow::loadSlides.
engine::Array* loadSlideFromCCBI(const char* layoutFile, const std::vector<const char*>& titles);
/// Only the children with the tag.
engine::Array* loadSingleSlideFromCCBI(const char* layoutFile, int tag, const char* title);
/// Over the running scene, or through the popup queue. Ignores null.
void showSlideWindow(SlideWindow* window, bool queued);
/// Those over the running scene, when the farm below them goes.
void closeSlideWindows();
/// Explains something at once, with all slides of a layout. Null when it has none.
SlideWindow* showSlides(const char* layoutFile, const std::vector<const char*>& titles = {});
