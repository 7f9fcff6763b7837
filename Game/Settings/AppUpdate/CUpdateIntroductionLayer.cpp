/*
 * A paged introduction to what is new, with one animated slide per page. Each slide is a separate
 * load of the same layout, and its page index names the sequence it plays. init loads the slides,
 * counts them, and then builds the scroll view, title and menu, which rely on that count. Turning
 * a page or finishing a sequence starts the current slide's animation, and reaching the last page
 * reveals the button that lets the player leave.
 */
#include "Game/Settings/AppUpdate/CUpdateIntroductionLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"

#include <string>

using engine::Node;

namespace
{
constexpr const char* slideLayout = "lessonslide.ccbi";

enum Arrow : int
{
    Back = 1,
    Forward = 2,
    Arrows = 3 ///< the node that holds them
};

/// The texts of labels with a tag are keys.
void localizeLabels(Node* node)
{
    auto* const label = dynamic_cast<engine::Label*>(node);
    // A tag above 0 marks a label to be fitted into its parent, so a label without a parent is
    // passed over.
    if (label && label->getTag() > 0 && label->getParent())
        GameUtil::adjustLabelToNodeRect(label->getParent(), label, 0);
    if (const engine::Ref<engine::Array> children = node->getChildren())
        for (engine::Object* const child : *children)
            localizeLabels(static_cast<Node*>(child));
}

void hideArrow(Node* slide, Arrow arrow)
{
    if (Node* const picture = findNode(slide, {Arrows, arrow}))
        picture->setVisible(false);
}
}

CUpdateIntroductionLayer* CUpdateIntroductionLayer::create()
{
    return engine::make<CUpdateIntroductionLayer>();
}

CUpdateIntroductionLayer::~CUpdateIntroductionLayer()
{
    // The slides are held both as children and in m_slides. Both go before the sheet is unloaded,
    // so that these nodes no longer use its textures.
    removeAllChildren();
    m_slides.clear();
    unloadTextureSheet("lessonslide");
}

// Building

bool CUpdateIntroductionLayer::init()
{
    if (!CBaseLayer::init() || !addMask() || !loadPanel() || !initTipIcons())
        return false;
    // Must follow loadPanel, which fills m_slides, and precede initScrollView, which reads the
    // count.
    m_pageCount = static_cast<int>(m_slides.size());
    if (!initScrollView() || !initTitle() || !initMenu())
        return false;
    // A single page has nothing to scroll to, so the continue button is shown at once instead of
    // waiting for scrollViewDidScroll.
    if (m_pageCount == 1)
    {
        if (m_continueBtn)
            m_continueBtn->setVisible(true);
        m_pageView->setBounceable(false);
    }
    return true;
}

/// The layout has one sequence for each slide, and is loaded once for each.
bool CUpdateIntroductionLayer::loadPanel()
{
    if (!CSendGiftTipsLayer::loadPanel() || !addSlide())
        return false;
    // The first load tells how many sequences there are: with 3, two more slides are loaded. A
    // layout with none makes the panel fail.
    const size_t count = m_slides.front().animations->getSequences().size();
    while (m_slides.size() < count)
        if (!addSlide())
            return false;
    return count > 0;
}

bool CUpdateIntroductionLayer::addSlide()
{
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(slideLayout, this, &animations, true);
    if (!root || !animations)
        return false;
    localizeLabels(root);
    // The references keep the root and its animations alive until the slide is placed in the
    // scroll view.
    m_slides.push_back({engine::Ref<Node>(root), engine::Ref<engine::AnimationManager>(animations)});
    return true;
}

bool CUpdateIntroductionLayer::initScrollView()
{
    constexpr float height = 0.55f;
    if (!addPageView())
        return false;
    const engine::Size& page = m_pageViewLayer->getContentSize();
    // Slides are centred one page width apart: with pages 320 wide, at x 160, 480 and 800.
    float middle = page.width / 2;
    for (const Slide& slide : m_slides)
    {
        slide.root->setIgnoreAnchor(false);
        slide.root->setAnchorPoint({0.5f, 0.5f});
        slide.root->setPosition(middle, page.height * height);
        m_pageView->getContainer()->addChild(slide.root);
        middle += page.width;
    }
    hideArrow(m_slides.front().root, Back);
    if (m_pageCount > 1)
        hideArrow(m_slides.back().root, Forward);
    m_pageView->setPageDelegate(this);
    showPages();
    return true;
}

bool CUpdateIntroductionLayer::initTitle()
{
    return addTitle(Zentik::localized("update_indroduction_panel_title"), 0.6f);
}

void CUpdateIntroductionLayer::setShowInQueue(bool inQueue)
{
    m_isInQueue = inQueue;
    // In the queue the panel hides its own mask.
    if (inQueue && getMask())
        getMask()->setVisible(false);
}

// Showing

void CUpdateIntroductionLayer::onEnter()
{
    CSendGiftTipsLayer::onEnter();
    // Set on entry and taken back in onExit, so no animation reports to a panel that has left the
    // scene.
    for (const Slide& slide : m_slides)
        slide.animations->setDelegate(this);
    if (m_closeBtn)
        m_closeBtn->setVisible(false);
}

void CUpdateIntroductionLayer::onExit()
{
    for (const Slide& slide : m_slides)
        slide.animations->setDelegate(nullptr);
    CSendGiftTipsLayer::onExit();
}

void CUpdateIntroductionLayer::playCurrentSlide()
{
    const int page = m_pageView->getCurrPage();
    // The current page is checked against the slides before it is used as an index.
    if (page >= 0 && page < m_pageCount)
        m_slides[static_cast<size_t>(page)].animations->runAnimationsForSequenceNamed(std::to_string(page).c_str());
}

void CUpdateIntroductionLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string sequence = name;
    if (sequence == "finish")
        close();
    else if (sequence == "start" || sequence == std::to_string(m_pageView->getCurrPage()))
        playCurrentSlide();
}

void CUpdateIntroductionLayer::pageViewFlipOver(CPageScrollView*)
{
    playCurrentSlide();
}

void CUpdateIntroductionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    // With 3 pages this holds at page 2. Nothing here hides the button again, so it stays when the
    // player pages back.
    if (m_continueBtn && m_pageView && m_pageView->getCurrPage() + 1 == m_pageCount)
        m_continueBtn->setVisible(true);
}

// Leaving

bool CUpdateIntroductionLayer::canRespondToBackBtnNow()
{
    // The back key follows the continue button: it works once the last page has been reached.
    return m_continueBtn && m_continueBtn->isVisible();
}

bool CUpdateIntroductionLayer::respondToBackBtn()
{
    if (canRespondToBackBtnNow())
        onMenuClose(nullptr);
    else
        showCantRespondTips();
    // The key counts as handled even when the panel refuses to close.
    return true;
}

void CUpdateIntroductionLayer::close()
{
    // A queued panel is taken out by the queue, which holds its place; otherwise it removes
    // itself.
    if (m_isInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}
