/*
 * Tells the opening story as a comic on one long sheet of paper, three windows wide, which the
 * player can turn page by page. One animation manager moves everything: landing on a new page
 * plays its sequence, and the end of that sequence turns to the next page. After the last page a
 * letter takes over, and m_nLetterState decides what a tap does, from the mailbox through shaking
 * and opening to open. While the story is on the scene, the farm's camera is locked and the HUD is
 * hidden.
 */
#include "Game/Guides/CGuideStoryB.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int pageCount = 3;

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

/// From its lower left corner.
Sprite* makeStrip(const char* frame, float height)
{
    Sprite* const strip = textures()->spriteWithFrameNameSafe(frame);
    strip->setScale(height / strip->getContentSize().height);
    strip->setAnchorPoint({0, 0});
    return strip;
}

// makeStrip scales evenly, so the vertical factor gives the width too, and it stays positive when
// a strip is mirrored sideways.
float widthOf(const Sprite* strip)
{
    return strip->getContentSize().width * strip->getScaleY();
}

/// "story2" for the second page.
std::string sequenceOf(int page)
{
    return "story" + std::to_string(page + 1);
}
}

CGuideStoryB* CGuideStoryB::create()
{
    return engine::make<CGuideStoryB>();
}

CGuideStoryB::~CGuideStoryB()
{
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    textures()->unloadTextureSheet("Lighthouse");
}

// Building

bool CGuideStoryB::init()
{
    MaskLayer* const mask = MaskLayer::node(engine::Color4B{255, 255, 255, 0});
    if (!Node::init() || !mask)
        return false;
    constexpr int belowStory = -1; // the story itself is asked for touches before it
    addChild(mask, belowStory);
    textures()->loadTextureSheet("openinganim.plist");
    m_pBackground = Node::create();
    addChild(m_pBackground);
    // The steps build on each other: the paper and the comic go into the page view, the titles
    // need the comic's nodes, and makeRoomForButton needs the button in its menu.
    addSky();
    addPages();
    addPaper();
    if (!addComic())
        return false;
    addTitles();
    addNextButton();
    makeRoomForButton();
    return true;
}

void CGuideStoryB::addSky()
{
    Sprite* const sky = makeStrip("openinganim_sky.png", getWindow().height);
    const float width = widthOf(sky);
    // Rounded up so that no gap is left at the far end: three windows of 960 and a strip 700 wide
    // take ceil(4.11) = 5 copies.
    const int count = static_cast<int>(std::ceil(pageCount * getWindow().width / width));
    for (int i = 0; i < count; ++i)
    {
        // The first sprite only serves as a pattern. Its copies have to bring along the scale and
        // the anchor, as only the position is set here.
        Sprite* const copy = MObjectUtils::copyCCSprite(sky);
        copy->setPosition(static_cast<float>(i) * width, 0);
        m_pBackground->addChild(copy);
    }
}

void CGuideStoryB::addPages()
{
    const Size window = getWindow();
    m_pPageView = CPageScrollView::create();
    m_pPageView->setDirection(engine::ScrollDirection::Horizontal);
    m_pPageView->setViewSize(window);
    m_pPageView->setAnchorPoint({0, 0});
    m_pPageView->setPosition(0, 0);
    m_pPageView->setPageDelegate(this);
    m_pPageView->setDelegate(this);
    m_pPageView->setTouchEnabled(true);
    m_pPageView->setPageWidth(window.width);
    m_pPageView->setContentSize({pageCount * window.width, window.height});
    m_pPageView->setPageNum(pageCount);
    m_pBackground->addChild(m_pPageView);
}

/// One long strip through all pages, with an end at each side.
void CGuideStoryB::addPaper()
{
    const Size window = getWindow();
    const float height = 0.84f * window.height;
    const float bottom = 0.07f * window.height;
    const float left = 0.05f * window.width;
    const float right = 2.95f * window.width;

    Sprite* const start = makeStrip("openinganim_paper1.png", height);
    const float endWidth = widthOf(start);
    start->setPosition(left, bottom);
    m_pPageView->addChild(start);
    Sprite* const end = makeStrip("openinganim_paper1.png", height);
    // Mirrored about its left anchor, the piece reaches leftwards from its position, so right is
    // its outer edge.
    end->setScaleX(-end->getScaleX());
    end->setPosition(right, bottom);
    m_pPageView->addChild(end);

    Sprite* const middle = makeStrip("openinganim_paper2.png", height);
    const float width = widthOf(middle);
    // In a window 1000 wide the paper runs from 50 to 2950. With ends 100 wide and middle pieces
    // of 600, there are 2700 left to fill, which takes ceil(4.5) = 5 pieces.
    const int count = static_cast<int>(std::ceil((right - left - 2 * endWidth) / width));
    for (int i = 0; i < count; ++i)
    {
        const bool isLast = i == count - 1;
        Sprite* const piece = MObjectUtils::copyCCSprite(middle);
        // The last piece is set against the right end instead of in the row. In the example it
        // lies at 2250, not 2550, so it overlaps its neighbour by 300 and does not stick out
        // beyond the paper.
        piece->setPosition(isLast ? right - endWidth - width : left + endWidth + static_cast<float>(i) * width, bottom);
        m_pPageView->addChild(piece);
    }
}

bool CGuideStoryB::addComic()
{
    const Size window = getWindow();
    engine::AnimationManager* animations = nullptr;
    // Loading hands the named nodes to onAssignCCBMemberVariable, which fills m_nodes for the
    // look-ups below.
    m_pRootNode = getApp()->getLayoutManager()->loadCCBILayout("openinganim.ccbi", this, &animations, true);
    if (!m_pRootNode || !animations)
        return false;
    m_pAnimationManager = animations;
    m_pRootNode->setIgnoreAnchor(true);
    m_pRootNode->setPosition(0, 0);
    m_pPageView->addChild(m_pRootNode);
    const struct
    {
        const char* name;
        float x; ///< in windows
    } places[] = {{"midRoot", 0}, {"story1", 0.525f}, {"story2", 1.5f}, {"story3", 2.475f}, {"letter", 2.475f}};
    for (const auto& [name, x] : places)
    {
        Node* const node = m_nodes.get(name);
        // A missing node fails init, which is why the later methods use the story nodes without a
        // check.
        if (!node)
            return false;
        // 1.5 is the middle of the second page, while 0.525 and 2.475 draw the first and the last
        // picture a little towards it. midRoot stays in the lower left corner.
        node->setPosition(x * window.width, x > 0 ? window.height / 2 : 0);
    }
    m_pAnimationManager->setDelegate(this);
    return m_nodes.get("mailBox") && m_nodes.get("mailPaper");
}

void CGuideStoryB::addTitles()
{
    constexpr int fontSize = 28;
    constexpr float titleSize = 18;
    constexpr engine::Color3B ink{40, 65, 112};
    const Size window = getWindow();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getPanelTitleFont(fontSize, false);
    // The titles take only the font file from the configuration above; their size comes from here
    // and is then fitted to the box.
    const int size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(titleSize));
    for (int page = 0; page < pageCount; ++page)
    {
        Node* const story = m_nodes.get(sequenceOf(page).c_str());
        const Node* const picture = m_nodes.get((sequenceOf(page) + "_bk").c_str());
        if (!picture)
            continue;
        const char* const text = Zentik::localized(("tutorial_pic" + std::to_string(page + 1)).c_str());
        const Size box(0.8f * window.width, 0.15f * window.height);
        const int fitting = getApp()->getUIContext()->autofitString(text, box.width, font.fontFile, size);
        engine::Label* const title =
            engine::Label::create(text, font.fontFile, static_cast<float>(fitting), box,
                                  engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
        title->setColor(ink);
        // The picture's lower edge, whatever its anchor. At a height of 300, 400 tall and with an
        // anchor of 0.5, it lies at 300 - 200 = 100. In a window 600 high the middle of the title
        // is then 27 lower, at 73.
        const float bottom = picture->getPositionY() - picture->getContentSize().height * picture->getAnchorPoint().y;
        title->setPosition(0.5f * story->getContentSize().width, bottom - 0.045f * window.height);
        story->addChild(title, -1);
    }
}

void CGuideStoryB::addNextButton()
{
    constexpr int order = 100;
    constexpr int fontSize = 13;
    constexpr float captionSize = 11;
    constexpr engine::Color3B amber{204, 142, 102};
    m_pNextButton = engine::MenuItemSprite::create(textures()->spriteWithFrameNameSafe("openinganim_skip.png"),
                                                   textures()->spriteWithFrameNameSafe("openinganim_skip.png"), nullptr,
                                                   {this, &CGuideStoryB::onNextPage});
    const int size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(captionSize));
    if (engine::Label* const caption =
            menuItemAddFontAndSelected("next", CFontManager::shareFontManager()->getButtonFont(fontSize).fontFile, size,
                                       m_pNextButton, true, false))
        setLetterColor(*caption, amber);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(m_pNextButton);
    menu->setPosition(0.9f * getWindow().width, 0.8f * getWindow().height);
    // Added beside the page view and not into it, so that the button stays in place while the
    // pages scroll.
    m_pBackground->addChild(menu, order);
}

/// On a narrow window the pictures would reach below it.
void CGuideStoryB::makeRoomForButton()
{
    constexpr float gap = 12;
    const Node* const picture = m_nodes.get("story1_bk");
    if (!picture)
        return;
    const float middle = m_nodes.get("story1")->getPositionX(); // the other pages have theirs further to the left
    const float room =
        m_pNextButton->getParent()->getPositionX() - m_pNextButton->getContentSize().width / 2 - gap - middle;
    // The picture keeps its middle, so it may be twice as wide as the room to its right. With a
    // window of 960, a button 100 wide and a picture of 700, the room is 864 - 50 - 12 - 504 = 298
    // and the scale 596 / 700 = 0.85. The limit of 1 keeps small pictures from being enlarged.
    const float scale = std::min(1.f, 2 * room / picture->getContentSize().width);
    for (int page = 0; page < pageCount; ++page)
        m_nodes.get(sequenceOf(page).c_str())->setScale(scale);
}

bool CGuideStoryB::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

// Coming and going

void CGuideStoryB::onEnter()
{
    constexpr float farmScale = 0.45f;
    constexpr float farBelow = -920;
    constexpr float tween = 3.5f;
    Node::onEnter();
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
    {
        camera->setPanBoundsRect({});
        camera->setScale(farmScale);
        camera->setPosition(Point(camera->getPositionX(), farBelow));
        // Otherwise the finger that turns the pages could drag the farm along.
        camera->lockTouch();
    }
    m_pPageView->setCurrPage(m_nPlayedPage, false);
    play("story1", tween);
    m_pNextButton->setVisible(true);
    startTouches(this, true);
    GameUtil::gShowHUDLayer(false);
    CGuideStatistics::trackEvent("start_op", CGuideService::instance()->getStoryType(), false, false);
}

void CGuideStoryB::onExit()
{
    Node::onExit();
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
    {
        camera->setPanBoundsRect({{}, getWindow()});
        camera->unLockTouch();
    }
    GameUtil::gShowHUDLayer(true);
    stopTouches(this);
}

// The pages

void CGuideStoryB::play(const char* sequence, float tween)
{
    m_pAnimationManager->runAnimationsForSequenceNamed(sequence, tween);
}

void CGuideStoryB::playStoryAnimation()
{
    const int page = m_pPageView->getCurrPage();
    // A page that is dragged a little and let go ends where it was, and its animation must not
    // start anew.
    if (page == m_nPlayedPage)
        return;
    m_nPlayedPage = page;
    play(sequenceOf(page).c_str());
}

void CGuideStoryB::completedAnimationSequenceNamed(const char* name)
{
    // The sequence of a page counts only while that page is current: once the player is on the
    // second page, the end of "story1" turns nothing, as "story2" is expected. The two mail
    // sequences count on any page.
    const std::string_view sequence(name);
    const int page = m_pPageView->getCurrPage();
    if (sequence == "mail_saodong")
        letterShake();
    else if (sequence == "mail_open")
    {
        onOpenLetter();
        m_nLetterState = Open;
    }
    else if (sequence != sequenceOf(page))
        return;
    else if (page < pageCount - 1)
        m_pPageView->nextPage();
    else
        showLetter();
}

void CGuideStoryB::onNextPage(engine::Object*)
{
    // Hidden until the scrolling ends, so that a second tap cannot ask for another turn meanwhile.
    m_pNextButton->setVisible(false);
    if (m_pPageView->getCurrPage() == pageCount - 1)
        showLetter();
    else
        m_pPageView->nextPage();
}

void CGuideStoryB::scrollViewDidScroll(engine::ScrollView*)
{
    // The view reports to the story from addPages on, when the button has not been made yet.
    if (m_pNextButton)
        m_pNextButton->setVisible(false);
}

void CGuideStoryB::scrollViewDidEndMoving(engine::ScrollView*)
{
    // Once the letter is on its way, a page must not start its sequence, as it would take the
    // shared animation manager away from the letter.
    if (m_nLetterState != InMailbox)
        return;
    m_pNextButton->setVisible(true);
    playStoryAnimation();
}

void CGuideStoryB::scrollViewAnimatedScrollEnd(engine::ScrollView* view)
{
    scrollViewDidEndMoving(view);
}

void CGuideStoryB::ccTouchEnded(engine::Touch*, engine::Event*)
{
    switch (m_nLetterState)
    {
    case InMailbox:
        // Who turns to the last page wants to see it first.
        if (m_pPageView->getCurrPage() == pageCount - 1 && !m_pPageView->isTouchMove())
            showLetter();
        return;
    case Shaking:
        play("mail_open");
        // Called at this tap and again when the opening ends or is cut short by the next one, so
        // onOpenLetter has to bear being called twice for one letter.
        onOpenLetter();
        m_nLetterState = Opening;
        return;
    case Opening:
        // A tap during the opening cuts it short: the idle sequence takes its place and the letter
        // counts as open at once.
        play("mail_open_idle");
        onOpenLetter();
        m_nLetterState = Open;
        return;
    case Open:
        return willClose();
    default:
        return;
    }
}
