/*
 * Pages through slides taken out of a layout, in a window with arrows, a title, a page label and
 * optional buttons. A loader turns the layout's nodes into an array of SlideData, create() builds
 * frame and page view and then lays the slides out as pages, and refreshBtns() brings what depends
 * on the current page up to date. close() only starts a sequence; when that ends, the window
 * leaves through the queue or its parent, and onExit() tells the event centre and the script.
 */
#include "Game/UI/Panel/SlideWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>

using engine::Array;
using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
constexpr int slideTag = 1; ///< of a slide in its page
constexpr float titleWidth = 315;
constexpr engine::Color3B checkboxColor{156, 75, 0};

/// Parts of the window's frame.
enum Part
{
    PartFrame = 0,
    PartMenu = 1,
    PartTitle = 2,
    PartPages = 3,
    PartPageLabel = 4
};

// Tags of the items in the layout's menu. findButton() looks them up, so the numbers must match
// the layout.
enum Button
{
    ButtonNext = 10,
    ButtonPrevious = 11,
    ButtonClose = 12,
    ButtonOk = 13
};

CFontManager::fontConfig titleFont()
{
    return CFontManager::shareFontManager()->getTabTitleFont(13);
}

Label* addText(Node* area, const CFontManager::fontConfig& font)
{
    return addCaption(area, "", font, area ? area->getAnchorPointInPoints() : engine::Point(),
                      area ? area->getContentSize().width : 0);
}

Label* addButtonCaption(engine::MenuItemSprite* button, const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    return menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, false);
}

/// The slides that stand in a layout: all children of its root, or those that `title` has one for.
template <class F> Array* load(const char* layoutFile, F&& title)
{
    // A layout that fails to load gives an empty array, not null; SlideWindow::create() turns
    // either into null.
    Array* const slides = Array::create();
    engine::AnimationManager* manager = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layoutFile, nullptr, &manager, true);
    if (!root)
        return slides;
    // Null from `title` leaves the child out, while an empty string keeps it as a slide without a
    // title. All slides of one layout share the same manager.
    for (engine::Object* const child : *root->getChildren())
        if (const char* const text = title(*static_cast<Node*>(child)))
            slides->addObject(SlideData::create(static_cast<Node*>(child), text, manager, true));
    // The slides hold references to their nodes, so these survive the removal. They must lose
    // their old parent before refreshLayer() can add them to a page.
    root->removeAllChildren();
    return slides;
}
}

// Slides

SlideData* SlideData::create(Node* node, const char* title, engine::AnimationManager* animationManager, bool showFlip)
{
    SlideData* const slide = engine::autoreleased(new SlideData);
    slide->bShowFlipBtn = showFlip;
    slide->pSildeLayer = node;
    slide->pAnimationMgr = animationManager;
    slide->strTitle = title ? title : "";
    GameUtil::setStringKeyRecursive(node, true);
    return slide;
}

Array* SlideWindow::loadSlides(const char* layoutFile, const std::vector<const char*>& titles)
{
    size_t index = 0;
    return load(layoutFile,
                [&titles, &index](const Node&)
                {
                    // With the titles A and B and four children, the indexes 0 to 3 give A, B, B,
                    // B. The test for an empty list comes first because size() - 1 would wrap
                    // around there.
                    const char* const title = titles.empty() ? nullptr : titles[std::min(index, titles.size() - 1)];
                    ++index;
                    return title ? title : "";
                });
}

Array* loadSlideFromCCBI(const char* layoutFile, const std::vector<const char*>& titles)
{
    return SlideWindow::loadSlides(layoutFile, titles);
}

Array* loadSingleSlideFromCCBI(const char* layoutFile, int tag, const char* title)
{
    return load(layoutFile,
                [tag, title](const Node& child) -> const char*
                {
                    if (child.getTag() != tag)
                        return nullptr;
                    return title ? title : "";
                });
}

void showSlideWindow(SlideWindow* window, bool queued)
{
    if (!window)
        return;
    // The flag must be the one given to create(), which decides how the window leaves: one that
    // the queue put up has to be popped from it.
    if (queued)
        controllers()->getNodeQueueManager()->pushNodeToQueue(window, BIG_ZORDER, 0, false, false);
    else if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(window);
}

void closeSlideWindows()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene)
        return;
    // Collected before anything is removed, because a removal changes the child list that the loop
    // walks. The references keep the windows alive until then. They go at once, without the
    // closing sequence.
    std::vector<engine::Ref<SlideWindow>> windows;
    for (engine::Object* const child : *scene->getChildren())
        if (auto* const window = dynamic_cast<SlideWindow*>(child))
            windows.emplace_back(window);
    for (const engine::Ref<SlideWindow>& window : windows)
        window->removeFromParent();
}

SlideWindow* showSlides(const char* layoutFile, const std::vector<const char*>& titles)
{
    SlideWindow* const window = SlideWindow::create(SlideWindow::loadSlides(layoutFile, titles), false);
    showSlideWindow(window, false);
    return window;
}

// Building the window

SlideWindow* SlideWindow::create()
{
    return engine::make<SlideWindow>(false);
}

SlideWindow* SlideWindow::create(Array* slides, bool queued)
{
    SlideWindow* const window = slides && slides->count() > 0 ? engine::make<SlideWindow>(queued) : nullptr;
    // initData() works on the page view that init() builds, so it has to wait until make() has
    // succeeded.
    if (window)
        window->initData(slides);
    return window;
}

SlideWindow* SlideWindow::create(const std::vector<SlideData*>& slides)
{
    Array* const array = Array::create();
    for (SlideData* const slide : slides)
        array->addObject(slide);
    return create(array, false);
}

SlideWindow::SlideWindow() : CBaseLayer("SlideWindow") {}

SlideWindow::~SlideWindow() = default;

bool SlideWindow::init(bool queued)
{
    m_isQueued = queued;
    if (!CBaseLayer::init())
        return false;
    MaskLayer* const mask = MaskLayer::node();
    mask->coverPanels();
    setMask(mask);
    addChild(mask);
    // The page view lies in an area of the frame, so the panel has to be loaded first.
    return loadPanel() && addPageView();
}

bool SlideWindow::loadPanel()
{
    Node* const panel = addPanelLayout(*this, "panelUI_share.ccbi", m_animationManager);
    if (!panel)
        return false;
    setPanel(panel);

    m_frame = panel->childByTag(PartFrame);
    m_menu = m_frame ? dynamic_cast<engine::Menu*>(m_frame->childByTag(PartMenu)) : nullptr;
    if (!m_menu)
        return false;
    m_nextButton = findButton(ButtonNext);
    m_previousButton = findButton(ButtonPrevious);
    m_closeButton = findButton(ButtonClose);
    m_okButton = findButton(ButtonOk);
    m_title = addText(m_frame->childByTag(PartTitle), titleFont());
    m_pageLabel = addText(m_frame->childByTag(PartPageLabel), CFontManager::shareFontManager()->getBodyTextFont(false));
    // refreshBtns() uses these four without a check, so the window is refused if one is missing.
    // The close and OK buttons may be absent.
    return m_nextButton && m_previousButton && m_title && m_pageLabel;
}

// Every button found here reports to onMenuPressed(), which tells them apart by the sender. Null
// if the menu has no such item or it is of another type.
engine::MenuItemSprite* SlideWindow::findButton(int tag)
{
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(m_menu->childByTag(tag));
    if (button)
        button->setTarget({this, &SlideWindow::onMenuPressed});
    return button;
}

bool SlideWindow::addPageView()
{
    Node* const area = m_frame->childByTag(PartPages);
    m_pageView = area ? CPageScrollView::create() : nullptr;
    if (!m_pageView)
        return false;
    const Size& size = area->getContentSize();
    m_pageView->setViewSize(size);
    m_pageView->setPageWidth(size.width);
    m_pageView->setDelegate(this);
    m_pageView->setPageDelegate(this);
    m_pageView->setDirection(engine::ScrollDirection::Horizontal);
    m_pageView->setAnchorPoint({0, 0});
    m_pageView->setPosition(0, 0);
    m_pageView->setContainer(Node::create());
    area->addChild(m_pageView);
    m_pageView->showIndicator(false);
    m_pageView->displayIndicators(area, {0, adjusted(-15)});
    m_pageView->setCurrPage(0, false);
    return true;
}

void SlideWindow::initData(Array* slides)
{
    m_slides = slides;
    // Pages first: refreshBtns() reads the current page from the page view.
    refreshLayer();
    refreshBtns();
}

void SlideWindow::refreshLayer()
{
    if (!m_slides)
        return;
    m_pageView->clear();
    const Size& page = m_pageView->getViewSize();
    float x = 0;
    int number = 0;
    for (engine::Object* const object : *m_slides)
    {
        ++number;
        const auto* const slide = dynamic_cast<SlideData*>(object);
        if (!slide || !slide->pSildeLayer)
            continue;
        // Each slide is centred in a holder of a page's size, so slides of different sizes still
        // turn by the same distance.
        Node* const holder = Node::create();
        holder->setContentSize(page);
        holder->setPosition(x, 0);
        slide->pSildeLayer->setPosition(page.width / 2, page.height / 2);
        slide->pSildeLayer->setVisible(true);
        // In load() the slides left the root they came with, so the window takes its place as the
        // manager's root.
        if (slide->pAnimationMgr)
            slide->pAnimationMgr->setRootNode(this);
        holder->addChild(slide->pSildeLayer, 0, slideTag);
        // The tag counts from 1: the first page gets 1, the second 2. getPageByNum() finds the
        // holder by it.
        m_pageView->getContainer()->addChild(holder, 0, number);
        // Pages start at whole units. With a width of 315.5 they stand at 0, 315 and 630, as the
        // fraction is cut off at each step.
        x = std::trunc(x + page.width);
    }
    m_pageView->setContentSize({x, page.height});
    m_pageView->setPageNum(number);
    m_pageView->setTouchEnabled(number > 1);
}

Node* SlideWindow::getPageByNum(int number)
{
    const Node* const page = m_pageView->getContainer()->childByTag(number);
    // The slide itself, not the holder around it.
    return page ? page->childByTag(slideTag) : nullptr;
}

void SlideWindow::dispPage(int page)
{
    m_pageView->setCurrPage(page, false);
    refreshBtns();
}

// What depends on the page

void SlideWindow::refreshBtns()
{
    // This runs at each scroll event as well as after a turn, so every step below must bear being
    // repeated on the same page.
    const int count = m_slides ? static_cast<int>(m_slides->count()) : 0;
    const int page = m_pageView->getCurrPage();
    m_previousButton->setVisible(page > 0);
    // With three slides, page 0 shows only the next arrow, page 1 both and page 2 only the
    // previous one.
    m_nextButton->setVisible(page < count - 1);

    // Cleared and hidden first, so that a page without a valid slide does not keep the title of
    // the one before.
    m_title->setString("");
    m_title->getParent()->setVisible(false);
    if (const auto* const slide =
            page >= 0 && page < count ? dynamic_cast<SlideData*>(m_slides->objectAtIndex(page)) : nullptr)
    {
        // Page 0 plays "anim_1". The test for the running sequence keeps repeated refreshes from
        // starting it over while it plays.
        const std::string sequence = "anim_" + std::to_string(page + 1);
        engine::AnimationManager* const manager = slide->pAnimationMgr;
        if (manager && manager->hasSequence(sequence.c_str()) && manager->getRunningSequence() != sequence)
            manager->runAnimationsForSequenceNamed(sequence.c_str());
        const CFontManager::fontConfig font = titleFont();
        m_title->setString(slide->strTitle);
        m_title->getParent()->setVisible(!slide->strTitle.empty());
        // The fit starts from the title font's own size each time, so a long title does not shrink
        // the ones after it.
        m_title->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
            slide->strTitle.c_str(), adjusted(titleWidth), font.fontFile, font.size)));
    }

    m_pageLabel->setVisible(count > 1);
    m_pageLabel->setString(std::to_string(page + 1) + "/" + std::to_string(count));

    if (!m_confirmButton || m_confirmButton->isEnabled())
        return;
    // The hidden next arrow marks the last slide. With three slides, pages 0 and 1 keep the button
    // disabled and page 2 enables it; after that the test above returns early, so it stays enabled
    // when the user pages back.
    m_confirmButton->setEnabled(!m_nextButton->isVisible());
    m_buttonEnableHandler();
}

void SlideWindow::scrollViewDidScroll(engine::ScrollView*)
{
    refreshBtns();
}

void SlideWindow::pageViewFlipOver(CPageScrollView*)
{
    refreshBtns();
}

// Buttons

void SlideWindow::onMenuPressed(engine::Object* sender)
{
    // Once the closing sequence runs, a press must not turn pages or call a handler a second time.
    if (m_isClosing)
        return;
    playClick();
    // A handler may drop the last other reference to the window. This one keeps it alive until
    // refreshBtns() below is done.
    const engine::Ref<SlideWindow> self(this);
    if (sender == m_previousButton.get())
        m_pageView->prePage();
    else if (sender == m_nextButton.get())
        m_pageView->nextPage();
    else if (sender == m_closeButton.get())
    {
        // Closing comes first here, so the handler finds the window already closing and a close()
        // from within it does nothing.
        close();
        m_closeHandler();
    }
    else if (sender == m_okButton.get())
    {
        // The other way round than for the close button: this handler still finds the window open.
        m_okHandler();
        close();
    }
    else if (sender == m_checkbox.get())
        m_checkboxHandler(m_checkbox.get());
    refreshBtns();
}

void SlideWindow::showOkButton(const engine::Callback<>& handler, const char* text)
{
    m_okHandler = handler;
    if (!handler || !m_okButton)
        return;
    m_okButton->setVisible(true);
    addButtonCaption(m_okButton, text ? text : "OK");
}

void SlideWindow::showConfirmBtn(const char* text, const engine::Callback<>& handler, bool enabled)
{
    if (!text)
        return;
    // A node can have only one parent, so each state of the button needs a sprite of its own. The
    // disabled state is the same picture in grey.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green2.png"); };
    engine::Sprite* const grey = picture();
    grey->setGrayMode(true);
    m_confirmButton =
        engine::MenuItemSprite::create(picture(), picture(), grey, {this, &SlideWindow::onConfirmBtnPressed});
    addButtonCaption(m_confirmButton, text);
    // Counted from the menu's origin: a frame 1000 high puts the button 510 below it.
    m_confirmButton->setPosition(0, -0.51f * m_frame->getContentSize().height);
    m_menu->addChild(m_confirmButton);
    m_confirmHandler = handler;
    // A button that starts disabled is from now on looked after by refreshBtns().
    m_confirmButton->setEnabled(enabled);
}

void SlideWindow::onConfirmBtnPressed(engine::Object*)
{
    if (m_isClosing)
        return;
    // As in onMenuPressed(): the handler may let go of the window before close() is called on it.
    const engine::Ref<SlideWindow> self(this);
    m_confirmHandler();
    close();
}

void SlideWindow::showCheckbox(const char* text, engine::MenuHandler handler, bool initiallyOn, bool captionAtRight)
{
    if (!text)
        return;
    const Size& frame = m_frame->getContentSize();
    getApp()->getTextureManager()->loadTextureSheet("storeUI.plist");
    m_checkbox = GameUtil::addMenuToggleButton(m_menu, {this, &SlideWindow::onMenuPressed}, initiallyOn,
                                               "storeMarkBG2-select.png", "panel_selectwh.png", 0,
                                               {0.45f * frame.width, -0.43f * frame.height});
    // The box itself reports to onMenuPressed(), which plays the click and then passes the box on
    // to this handler.
    m_checkboxHandler = handler;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getScrollWheelTabFont(false);
    Label* const caption = Label::create(text, font.fontFile, static_cast<float>(font.size));
    caption->setColor(checkboxColor);
    // Anchored at the middle of its right edge, so the positions below say where the caption ends,
    // whatever its length.
    caption->setAnchorPoint({1, 0.5f});
    m_frame->addChild(caption);

    const Size& box = m_checkbox->getContentSize();
    if (captionAtRight)
    {
        // With a frame 600 wide, a box 50 wide and a margin of 2, the caption ends at 600 - 2 - 60
        // = 538. The box stays where it was created.
        caption->setPosition(frame.width - adjusted(2) - 1.2f * box.width, 0.78f * box.height);
        return;
    }
    // Centres caption and box as a pair. With a caption of 200, a box of 50 and a gap of 4, half
    // is (200 + 4 - 50) / 2 = 77: the caption ends 77 right of the frame's middle.
    const float half = (caption->getContentSize().width + adjusted(4) - box.width) / 2;
    caption->setPosition(half + frame.width / 2, 0.16f * frame.height);
    // The box counts from the menu's origin, the caption from the frame's corner. If that origin
    // is the frame's middle, -0.34 and 0.16 of the height are the same line, since 0.5 - 0.34 =
    // 0.16.
    m_checkbox->setPosition(half + box.width / 2, -0.34f * frame.height);
}

// Coming and going

void SlideWindow::onEnter()
{
    CBaseLayer::onEnter();
    if (!m_animationManager)
        return;
    m_animationManager->setDelegate(this);
    m_animationManager->runAnimationsForSequenceNamed("open");
}

void SlideWindow::onExit()
{
    CBaseLayer::onExit();
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    // From here on close() does nothing, and a window that enters the stage again plays no opening
    // sequence.
    m_animationManager = nullptr;
    getApp()->getEventCenter()->sigLightLayerClosed(this);
    // Moved out of the member before the call, so that the script can set another handler or let
    // the window go while this one runs. Nothing touches the window after it.
    const engine::ScriptHandler closed = std::move(m_closeScript);
    closed.call();
}

void SlideWindow::close()
{
    if (m_isClosing || !m_animationManager)
        return;
    // Nothing sets this back, so a window closes once at most, and presses during the sequence are
    // ignored.
    m_isClosing = true;
    m_animationManager->runAnimationsForSequenceNamed("close");
    setOutClickCloseEnabled(false);
    getMask()->willClose();
}

bool SlideWindow::respondToBackBtn()
{
    if (getScriptFunid() != closeOnBack)
        return CBaseLayer::respondToBackBtn();
    // Takes the whole path of a press, with click, close handler and the test for a window already
    // closing. Without a close button null is passed on; it equals the empty m_closeButton, while
    // the arrows are never null, so the window closes all the same.
    onMenuPressed(m_closeButton.get());
    return true;
}

void SlideWindow::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" is reported here as well and must not remove the window.
    if (std::string_view(name) != "close")
        return;
    if (m_isQueued)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}
