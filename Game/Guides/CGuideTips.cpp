/*
 * Turns a lesson's position into one number, finds its text key and shows the text in a tip panel
 * on the delegate. The panel is found again by its tag, so later steps reuse the one already
 * there.
 */
#include "Game/Guides/CGuideTips.h"

#include "Framework/Localization/Localized.h"
#include "Game/Guides/CGuideTipLayer.h"

namespace
{
constexpr int tipTag = 200;

// Gives each step its own number while the last two parts stay from 0 to 9: (1, 1, 2) is 112, but
// (1, 0, 10) would share 110 with (1, 1, 0).
int numberOf(int lesson, int subStep, int innerStep)
{
    return lesson * 100 + subStep * 10 + innerStep;
}
}

CGuideTips::CGuideTips()
    : m_mapTips{{0, "tutorial_lesson1_harvest1"},      {100, "tutorial_lesson2_fill"},
                {110, "tutorial_lesson2_fastproduce"}, {112, "tutorial_lesson2_collect"},
                {200, "tutorial_lesson3_purchase"},    {202, "tutorial_lesson3_place"},
                {210, "tutorial_lesson3_fill"},        {220, "tutorial_lesson3_fastproduce"},
                {222, "tutorial_lesson3_collect"}}
{
}

void CGuideTips::showNPCTip(int lesson, int subStep, int innerStep)
{
    const auto tip = m_mapTips.find(numberOf(lesson, subStep, innerStep));
    // isNeedShowTip comes last because asking it marks the step as shown. Without a delegate or a
    // text the step isn't used up.
    if (!m_pDelegate || tip == m_mapTips.end() || !isNeedShowTip(lesson, subStep, innerStep))
        return;
    engine::Node* const present = m_pDelegate->childByTag(tipTag);
    CGuideTipLayer* const panel = present ? dynamic_cast<CGuideTipLayer*>(present) : CGuideTipLayer::create();
    if (!panel)
        return;
    if (!present)
        m_pDelegate->addChild(panel, 0, tipTag);
    panel->setTip(Zentik::localized(tip->second.c_str()), true);
    constexpr float belowCounters = 0.805f;
    panel->setTipPositionY(belowCounters * panel->getContentSize().height);
}

bool CGuideTips::isNeedShowTip(int lesson, int subStep, int innerStep)
{
    return m_setShownTips.insert(numberOf(lesson, subStep, innerStep)).second;
}

void CGuideTips::closeNPCTip()
{
    if (auto* const panel = m_pDelegate ? dynamic_cast<CGuideTipLayer*>(m_pDelegate->childByTag(tipTag)) : nullptr)
        panel->prepareToClose();
}
