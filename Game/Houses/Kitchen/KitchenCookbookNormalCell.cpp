/*
 * Lays out a cookbook tile and keeps its changing parts fresh. initCell() builds the tile from the
 * store data, the limits on the product and the cookbook itself; a tile for a limited product also
 * gets a label with the time left. That label is the state shared by the timer methods: while it
 * is null, updateLeftTime() does nothing and onEnter() starts no timer. onExit() stops the timer,
 * so it runs only while the tile is on stage after being shown again.
 */
#include "Game/Houses/Kitchen/KitchenCookbookNormalCell.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

namespace
{
constexpr float leftTimeInterval = 0.5f;

engine::Point scaled(float x, float y)
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    return {graphics.adjustedScale(x), graphics.adjustedScale(y)};
}
}

KitchenCookbookNormalCell* KitchenCookbookNormalCell::create(const Cookbook& cookbook,
                                                             const engine::MenuHandler& tapped)
{
    auto* const cell = new KitchenCookbookNormalCell(cookbook);
    return engine::autoreleased(cell, cell->init(tapped));
}

void KitchenCookbookNormalCell::initCell()
{
    const bool isKnown = GlobalData::instance()->getStoreData(m_cookbookId);
    // An id without store data is not looked up among the limited products and gets the ordinary
    // background and layout.
    const bool isLimited = isKnown && LimitedProducts::isLimitedItem(m_cookbookId);
    const bool isActive = isKnown && LimitedProducts::isActiveLimitedItem(m_cookbookId);
    const bool isFinal = m_cookbook->isFinalProduct();
    const engine::Size size = getBgPanelSize();
    addBackground(isActive ? (isFinal ? "Limited_time_3.png" : "Limited_time_2.png")
                           : (isFinal ? "kitchenpanel_7_1.png" : "kitchenpanel_7.png"),
                  size);
    constexpr float nameMargin = 10;
    addName(size.width - scaled(nameMargin, 0).x);
    addUtensilFrame();
    // This asks for limited, not active: a limited product that is not active has the ordinary
    // background but still the tight row with hourglass and time. Other tiles place the count by
    // share of the panel, so a panel 200 wide and 100 high has it at x 92 and 130, y 15.
    if (isLimited)
    {
        addBarnCount(scaled(18.5f, 15.5f), scaled(43.5f, 15.5f));
        addLeftTime();
    }
    else
        addBarnCount({0.46f * size.width, 0.15f * size.height}, {0.65f * size.width, 0.15f * size.height});
    addOrRemoveMask();
    addTimeLabelForTimeLimitedCookbook(isFinal);
    showFavoriteSign();
    loadIcon();
}

void KitchenCookbookNormalCell::addLeftTime()
{
    engine::Sprite* const hourglass = getApp()->getTextureManager()->spriteWithFrameNameSafe("store_hourglass.png");
    hourglass->setScale(0.55f);
    hourglass->setPosition(scaled(55.5f, 15.5f));
    addChild(hourglass, 1);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    engine::Label* const label =
        engine::Label::create("", font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(10));
    label->setColor(font.color);
    label->setPosition(scaled(95, 15.5f));
    addChild(label, 1);
    m_leftTimeLabel = label;
    // Fills the label, which was created empty, without waiting for the timer.
    updateLeftTime();
    schedule({this, &KitchenCookbookNormalCell::updateLeftTime}, leftTimeInterval);
}

void KitchenCookbookNormalCell::updateLeftTime(float)
{
    std::string text;
    // If no time string can be had, the label keeps its last text.
    if (m_leftTimeLabel && LimitedProducts::getLeftTimeStr(text))
        m_leftTimeLabel->setString(text);
}

void KitchenCookbookNormalCell::onEnter()
{
    KitchenCookbookCell::onEnter();
    updateFavortieSign();
    // onExit() has removed the timer, so a tile that returns to the stage needs it again.
    if (m_leftTimeLabel)
        schedule({this, &KitchenCookbookNormalCell::updateLeftTime}, leftTimeInterval);
}

void KitchenCookbookNormalCell::onExit()
{
    unschedule({this, &KitchenCookbookNormalCell::updateLeftTime});
    KitchenCookbookCell::onExit();
}

void KitchenCookbookNormalCell::setTimeSpritePosition(bool finalProduct)
{
    m_timeSprite->setPosition((finalProduct ? 0.287f : 0.257f) * getContentSize().width,
                              0.7f * getContentSize().height);
}

void KitchenCookbookNormalCell::showFavoriteSign()
{
    showFavoriteSignAt({0.85f, 0.7f});
}

void KitchenCookbookNormalCell::hideFavoriteSign()
{
    hideSign();
}

void KitchenCookbookNormalCell::updateFavortieSign()
{
    // A tile can enter the stage before its content is built; there is nothing to put the sign on
    // until then.
    if (isInited())
        showFavoriteSign();
}

void KitchenCookbookNormalCell::likeCookbook(int cookbookId, bool)
{
    // Each tile hears of likes for other cookbooks too and must pass over them.
    if (cookbookId == m_cookbookId)
        updateFavortieSign();
}
