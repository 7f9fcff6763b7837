/*
 * Draws a centred row of dots, one for each page, and a highlight over the dot of the current
 * page; scripts can use it through the binding at the end. adjustIndicatorNum() has to come before
 * updateIndicator(), which takes the highlight's place from an existing dot.
 */
#include "Game/UI/Scroll/CPageIndicator.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::Sprite;

namespace
{
constexpr float heightOfDots = 2.5f;

/// Another panel may have unloaded the sheet meanwhile.
Sprite* makeDot(const char* frame)
{
    getApp()->getTextureManager()->loadTextureSheet("scrollViewIndicator.plist");
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
}
}

CPageIndicator* CPageIndicator::create()
{
    return engine::make<CPageIndicator>();
}

CPageIndicator::CPageIndicator() = default;

CPageIndicator::~CPageIndicator()
{
    getApp()->getTextureManager()->unloadTextureSheet("scrollViewIndicator");
}

bool CPageIndicator::init()
{
    if (!Layer::init())
        return false;
    m_highlight = makeDot("special_page0.png");
    m_highlight->setVisible(false);
    addChild(m_highlight, 1);
    return true;
}

void CPageIndicator::adjustIndicatorNum(int count)
{
    const size_t wanted = static_cast<size_t>(std::max(0, count));
    while (m_dots.size() < wanted)
    {
        m_dots.emplace_back(makeDot("special_page.png"));
        addChild(m_dots.back());
    }
    while (m_dots.size() > wanted)
    {
        m_dots.back()->removeFromParent();
        m_dots.pop_back();
    }
    const float y = getApp()->getGraphicsContext()->adjustedY(heightOfDots);
    // All dots are placed again, not just new ones, because another count shifts the whole row.
    for (int i = 0; i < count; ++i)
        m_dots[i]->setPosition(calculIndicatorX(i, count), y);
}

float CPageIndicator::calculIndicatorX(int index, int count)
{
    constexpr int manyDots = 11;
    const float width = getContentSize().width;
    if (width <= 0)
        return 0;
    // From 11 dots on, the row as a whole takes 40 percent of the width. In a width of 500, 5 dots
    // stand 20 apart, and 21 dots 200 / 20 = 10 apart.
    if (m_space < 0)
        m_space = count < manyDots ? width * 0.04f : width * 0.4f / static_cast<float>(count - 1);
    // Five dots 20 apart in a width of 500 start at 250 - 40 = 210 and end at 290.
    return m_space * static_cast<float>(index) + width / 2 - m_space * static_cast<float>(count - 1) / 2;
}

void CPageIndicator::updateIndicator(int index)
{
    if (m_dots.empty())
        m_highlight->setVisible(false);
    // An index without a dot leaves the highlight where it is.
    if (index < 0 || index >= getDotCount())
        return;
    m_highlight->setPosition(m_dots[index]->getPosition());
    m_highlight->setVisible(true);
}

static const auto binding = engine::ScriptClass<CPageIndicator, engine::Layer>("Game", "CPageIndicator")
                                .function("create", &CPageIndicator::create)
                                .method("adjustIndicatorNum", &CPageIndicator::adjustIndicatorNum)
                                .method("calculIndicatorX", &CPageIndicator::calculIndicatorX)
                                .method("updateIndicator", &CPageIndicator::updateIndicator);
