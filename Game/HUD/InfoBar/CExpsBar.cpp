/*
 * Shows the player's level on a star icon and, beside it, the experience gained inside that level
 * as a number and a fill. A change of experience sets a new target in the base class, whose
 * counting calls updateNum() for each step. From the experience shown at that moment the level and
 * its limits are worked out anew, so the level changes in the middle of the counting. The HUDs are
 * told of the level as well.
 */
#include "Game/HUD/InfoBar/CExpsBar.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

namespace
{
constexpr float middleOfStar = 0.45f; ///< of its width

void tellHUDs(int level)
{
    if (hud::isFishing())
        if (HUDLayer* const hud = CFishingScene::getInstance()->getHUDLayer())
            hud->updateExpBar(level);
    if (HUDLayer* const hud = hudOnScreen())
        hud->updateExpBar(level);
}
}

void CExpsBar::onEnter()
{
    CInfoBar::onEnter();
    hideAddBtn();
    getApp()->getEventCenter()->sigExperienceAdded.connect(this, &CExpsBar::infoChanged);
    // initVal() only stores the amount, so the first number, level and fill are drawn here.
    updateNum();
}

void CExpsBar::onExit()
{
    getApp()->getEventCenter()->sigExperienceAdded.disconnect(this);
    CInfoBar::onExit();
}

void CExpsBar::addPanel(float scale)
{
    CInfoBar::addPanel(scale);
    m_progressBar = addFill("panelui_woodheng_2.png");
}

void CExpsBar::addIcon()
{
    showIcon("icon_xp.png");
}

void CExpsBar::addLabel()
{
    CInfoBar::addLabel();
    m_levelLabel = addLevel(player().getLevel());
    if (!m_levelLabel)
        return;
    m_levelLabel->enableStroke({144, 38, 172}, 0);
    // The ground is added to the icon after the number and would cover it without this order.
    m_levelLabel->setZOrder(1);
    engine::Sprite* const ground = makeSprite("level_ground.png"); // the star is too light for the number
    ground->setPosition(middleOf(*icon));
    icon->addChild(ground);
}

void CExpsBar::initVal()
{
    // Equal values leave nothing to count, so the bar starts at the present amount.
    showVal = targetVal = player().getExperience();
}

/// The level goes with the experience that is shown, which may still be on its way.
int CExpsBar::getCurrentShowVal()
{
    const GlobalData* const session = GlobalData::instance();
    m_levelStartExp = 0;
    m_showLevel = 1;
    // The search goes down from the highest level in question to the first whose start has been
    // reached. With milestones 100 and 300 at indexes 0 and 1 and 150 shown, level 3 starts at 300
    // and is passed over, and level 2 starts at 100 and is taken. It ends at 300, and the result
    // is 50. Level 1 starts at 0 and needs no search.
    for (int level = player().getLevel() + session->getSavedLevelDiff(); level > 1; --level)
    {
        const int start = session->getExpMilstoneByIndex(level - 2);
        if (showVal < start)
            continue;
        m_showLevel = level;
        m_levelStartExp = start;
        break;
    }
    m_levelEndExp = session->getExpMilstoneByIndex(m_showLevel - 1);
    return showVal - m_levelStartExp;
}

void CExpsBar::updateNum()
{
    // This has to come first: through getCurrentShowVal() it sets the level and the limits that
    // are used below.
    CInfoBar::updateNum();
    const int whole = m_levelEndExp - m_levelStartExp;
    const int gained = showVal - m_levelStartExp;
    // 50 gained of 200 fill a quarter. A level without any length counts as full.
    if (m_progressBar)
        m_progressBar->setScaleX(
            whole > 0 ? std::clamp(static_cast<float>(gained) / static_cast<float>(whole), 0.f, 1.f) : 1);
    if (icon)
        setFittedText(m_levelLabel.get(), std::to_string(m_showLevel),
                      CFontManager::shareFontManager()->getStatNumberFont(10),
                      icon->getContentSize().width * middleOfStar);
    tellHUDs(m_showLevel);
}

void CExpsBar::infoChanged(int experience)
{
    CInfoBar::infoChanged(experience);
    const GlobalData* const session = GlobalData::instance();
    // Without a saved level difference the HUDs hear of the level only from updateNum(), in step
    // with the counting.
    if (session->getSavedLevelDiff() < 1)
        return;
    const int level =
        player().getLevel() + (session->getConfigData()->getCheckLevel() ? session->getSavedLevelDiff() : 0);
    if (PlayerData::normalToSeniorLevel(level) > 0)
        tellHUDs(level);
}
