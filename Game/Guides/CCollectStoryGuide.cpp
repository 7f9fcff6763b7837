#include "Game/Guides/CCollectStoryGuide.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>
#include <utility>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
enum Tag
{
    HintBox = 1, ///< of the content's children, as all but the last ones
    ButtonGroup = 3,
    HintGroup = 4,
    ButtonRow = 5,
    ProducerSlot = 11,
    ProducerName = 12,
    ProductSlot = 21,
    ProductName = 22,
    SubTaskSlot = 31,

    TouchRegion = 1, ///< of each group
    Arrow = 2,
    SkipButton = 1, ///< of the row
    ShowMeButton = 2,

    PriceIcon = 100,
    NameLabel = 99999
};
constexpr engine::Color3B brown{153, 51, 0};
}

CCollectStoryGuide* CCollectStoryGuide::create()
{
    return engine::make<CCollectStoryGuide>();
}

CCollectStoryGuide::~CCollectStoryGuide()
{
    unloadTextureSheet("Guide");
    unloadTextureSheet("CollectStoryGuide");
}

bool CCollectStoryGuide::init()
{
    if (!Layer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("collectmission01.ccbi", this, &animations, true);
    m_content = root ? root->childByTag(0) : nullptr;
    if (!m_content)
        return false;
    m_animations = animations;
    addChild(root);
    m_buttonGroup = m_content->childByTag(ButtonGroup);
    m_hintGroup = m_content->childByTag(HintGroup);
    Node* const row = m_content->childByTag(ButtonRow);
    if (!m_buttonGroup || !m_hintGroup || !row)
        return false;
    m_arrow = m_buttonGroup->childByTag(Arrow);
    m_skipButton = dynamic_cast<MenuItemSprite*>(row->childByTag(SkipButton));
    m_showMeButton = dynamic_cast<MenuItemSprite*>(row->childByTag(ShowMeButton));
    if (!m_arrow || !m_skipButton || !m_showMeButton)
        return false;
    m_arrowX = m_arrow->getPositionX();
    for (MenuItemSprite* const button : {m_skipButton.get(), m_showMeButton.get()})
    {
        button->setVisible(false);
        button->setTarget({this, &CCollectStoryGuide::onMenuPressed});
    }
    showGroup(m_hintGroup);
    return m_touchRegion;
}

void CCollectStoryGuide::showGroup(Node* group)
{
    m_hintGroup->setVisible(group == m_hintGroup);
    m_buttonGroup->setVisible(group == m_buttonGroup);
    m_touchRegion = group->childByTag(TouchRegion);
    anchorAt(group->childByTag(Arrow));
}

void CCollectStoryGuide::anchorAt(const Node* arrow)
{
    const float height = m_content->getContentSize().height;
    if (arrow && height > 0)
        m_content->setAnchorPoint(
            {m_content->getAnchorPoint().x, -(0.5f * arrow->getContentSize().height - arrow->getPositionY()) / height});
}

void CCollectStoryGuide::setGuideNodePosition(const Point& point)
{
    const float before = m_content->getAnchorPoint().x * m_content->getContentSize().width;
    const float after = m_content->getContentSize().width - before;
    const Size& window = engine::Director::instance()->getWindowSize();
    const float left = point.x - before;
    const float right = window.width - (point.x + after);
    // The panel moves inside, and its arrow goes on pointing at the place.
    const float shift = std::max(0.f, -left) + std::min(0.f, right);
    const float above = m_content->getContentSize().height * (1 - m_content->getAnchorPoint().y);
    m_content->setPosition(point.x + shift, std::min(point.y, window.height - above));
    for (Node* const group : {m_buttonGroup.get(), m_hintGroup.get()})
        if (Node* const arrow = group->childByTag(Arrow))
            arrow->setPositionX(m_arrowX - shift);
}

// What it tells

void CCollectStoryGuide::removeTask()
{
    for (const int tag : {HintBox, ProducerSlot, ProducerName, ProductSlot, ProductName, SubTaskSlot})
        if (Node* const node = m_content->childByTag(tag))
            node->removeAllChildren();
    m_producerName.clear();
    m_productName.clear();
    m_subTaskName.clear();
    m_skipButton->setVisible(false);
    m_showMeButton->setVisible(false);
    m_skipButton->setPositionX(0.5f * m_content->getContentSize().width);
    showGroup(m_hintGroup);
}

void CCollectStoryGuide::addIcon(int slot, const char* path, int itemId, std::string& name)
{
    Node* const holder = m_content->childByTag(slot);
    if (!holder)
        return;
    if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
        name = item->getName();
    holder->removeAllChildren();
    const Point middle = middleOf(*holder);
    if (!path)
        FX::addWaittingAnimation(holder, middle.x, middle.y);
    else if (Sprite* const icon = CImageHelper::spriteByContext(path, 0.5f))
    {
        icon->setPosition(middle);
        holder->addChild(icon);
    }
}

void CCollectStoryGuide::addProducerIcon(const char* path, int itemId)
{
    addIcon(ProducerSlot, path, itemId, m_producerName);
    addLabelToNode(m_producerName.c_str(), ProducerName);
}

void CCollectStoryGuide::addProductIcon(const char* path, int itemId)
{
    addIcon(ProductSlot, path, itemId, m_productName);
    addLabelToNode(m_productName.c_str(), ProductName);
}

void CCollectStoryGuide::addSubTaskIcon(const char* path, int itemId)
{
    addIcon(SubTaskSlot, path, itemId, m_subTaskName);
}

void CCollectStoryGuide::addLabelToNode(const char* text, int tag)
{
    Node* const box = m_content->childByTag(tag);
    if (!box)
        return;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    font.color = brown;
    box->removeChildByTag(NameLabel);
    addCaption(box, text, font)->setTag(NameLabel);
}

void CCollectStoryGuide::addHint()
{
    Node* const box = m_content->childByTag(HintBox);
    if (!box)
        return;
    engine::Array* const names = engine::Array::create();
    for (const std::string& name : {m_subTaskName, m_productName, m_producerName})
        names->addObject(engine::String::create(name));
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getPanelTitleFont(28, false);
    font.color = brown;
    box->removeAllChildren();
    addCaption(box, getApp()->getLocalizationManager()->getStringWithList("collect_mission_pannel_tips", names), font);
}

// Its buttons

void CCollectStoryGuide::setCaption(MenuItemSprite* button, const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, true);
    button->setVisible(true);
}

void CCollectStoryGuide::showButton(Node* icon, const char* text)
{
    m_skipButton->removeChildByTag(PriceIcon);
    setCaption(m_skipButton, getApp()->getLocalizationManager()->getStringWithString("task_skip_for_rp", text));
    showGroup(m_buttonGroup);
    if (!icon)
        return;
    const Size& size = m_skipButton->getContentSize();
    icon->setPosition(0.9f * size.width, 0.5f * size.height);
    m_skipButton->addChild(icon, 1, PriceIcon);
}

void CCollectStoryGuide::showButtonWithDelegate(Node* icon, const char* text, CCollectStoryGuideBtnDelegate* delegate)
{
    m_skipDelegate = delegate;
    showButton(icon, text);
}

void CCollectStoryGuide::showButtonWithHandler(Node* icon, const char* text, int handler)
{
    m_skipHandler.reset(handler);
    showButton(icon, text);
}

void CCollectStoryGuide::showShowMe()
{
    const float width = m_content->getContentSize().width;
    const bool hasSkip = m_skipButton->isVisible();
    setCaption(m_showMeButton, Zentik::localized("task_plow"));
    m_showMeButton->setPositionX((hasSkip ? 0.3f : 0.5f) * width);
    if (hasSkip)
        m_skipButton->setPositionX(0.7f * width);
    showGroup(m_buttonGroup);
}

void CCollectStoryGuide::showShowMeWithCallback(const std::function<void()>& callback)
{
    m_showMe = callback;
    showShowMe();
}

void CCollectStoryGuide::showShowMeWithHandle(int handler)
{
    m_showMeHandler.reset(handler);
    showShowMe();
}

engine::MenuItem* CCollectStoryGuide::getButton() const
{
    return m_skipButton;
}

void CCollectStoryGuide::onMenuPressed(engine::Object* sender)
{
    const engine::Ref<CCollectStoryGuide> alive(this);
    const bool isSkip = sender == m_skipButton.get();
    removeFromParent();
    if (isSkip && m_skipDelegate)
        m_skipDelegate->onCollectStoryGuideButton();
    if (!isSkip && m_showMe)
        std::exchange(m_showMe, nullptr)();
    const engine::ScriptHandler& handler = isSkip ? m_skipHandler : m_showMeHandler;
    if (handler.getId() > 0)
        handler.call();
}

// On and off the stage

void CCollectStoryGuide::onEnter()
{
    startTouches(this, false);
    CBaseLayer::onEnter();
    if (!m_animations)
        return;
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void CCollectStoryGuide::onExit()
{
    stopTouches(this);
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CCollectStoryGuide::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "open")
        m_animations->runAnimationsForSequenceNamed("idle");
    else if (std::string_view(name) == "close")
        removeFromParent();
}

bool CCollectStoryGuide::touchedThisPanel(engine::Touch* touch)
{
    return m_touchRegion && containsTouchLocation(touch, m_touchRegion);
}

bool CCollectStoryGuide::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    return !touchedThisPanel(touch);
}

void CCollectStoryGuide::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CCollectStoryGuide::ccTouchEnded(engine::Touch*, engine::Event*)
{
    removeFromParent();
}

// Small effects

void CCollectStoryGuide::showName(const char* text, Sprite* sprite)
{
    const Point above(0, getApp()->getGraphicsContext()->adjustedScale(10));
    QMAnimation::showAnimatedLabel(text, sprite->getPosition() + above, {255, 255, 255},
                                   GameScene::sharedInstance()->getHUDLayer());
}

bool CCollectStoryGuide::touchInSprite(engine::Touch* touch, Sprite* sprite)
{
    const Node* const parent = sprite->getParent();
    return parent && sprite->getBoundingBox().contains(parent->convertTouchToNodeSpace(touch));
}

void CCollectStoryGuide::spriteAction(Sprite* sprite)
{
    constexpr float seconds = 0.3f;
    const float scale = getApp()->getGraphicsContext()->isHDResolution() ? 1 : 0.5f;
    sprite->stopAllActions();
    sprite->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(seconds, 1.3f * scale), engine::ScaleTo::create(seconds, scale)}));
}

static const auto binding = engine::ScriptClass<CCollectStoryGuide, engine::Layer>("Game", "CCollectStoryGuide")
                                .function("create", &CCollectStoryGuide::create)
                                .method("addHint", &CCollectStoryGuide::addHint)
                                .method("addProducerIcon", &CCollectStoryGuide::addProducerIcon)
                                .method("addProductIcon", &CCollectStoryGuide::addProductIcon)
                                .method("addSubTaskIcon", &CCollectStoryGuide::addSubTaskIcon)
                                .method("setGuideNodePosition", &CCollectStoryGuide::setGuideNodePosition)
                                .method("removeTask", &CCollectStoryGuide::removeTask)
                                .method("showButtonWithHandler", &CCollectStoryGuide::showButtonWithHandler)
                                .method("showShowMeWithHandle", &CCollectStoryGuide::showShowMeWithHandle)
                                .method("getButton", &CCollectStoryGuide::getButton);
