/*
 * Shows a landmark's development points in a check window, either as a one-time announcement or as
 * a question before it is placed again. The static show picks between the two from the answer kept
 * in CStateRecorder, and LandMarkDelegate writes that answer under the item's id. Answering the
 * announcement raises the player's maximum and sends the points flying, while answering the
 * question tells the MoveSelectionPopup in the HUD whether to go on.
 */
#include "Game/Objects/Landmarks/LandMarkPanel.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CStateRecorder.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <utility>

using Zentik::localized;

namespace
{
// The player's last answer about an item.
constexpr const char* askAgain = "0";
// An empty record is a third state besides these two: no answer about the item has been stored
// yet.
constexpr const char* neverAsk = "1";
constexpr int closeButton = 1;
}

void LandMarkDelegate::clickedButtonAtIndex(int, QMCheckWindow*, bool ticked)
{
    // Either value ends the empty state, so after any answer the announcement for this item no
    // longer passes the test in show.
    CStateRecorder::instance().addSelfRecord(std::to_string(m_itemId), ticked ? neverAsk : askAgain);
}

bool LandMarkPanel::show(int itemId, LandMarkDelegate* delegate, bool firstTime)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const int points = item ? item->getMaxUpDevPoint() : 0;
    if (points <= 0)
        return false;
    const std::string answer = CStateRecorder::instance().getSelfRecord(std::to_string(itemId));
    // The announcement needs an empty record and the question a stored one. With "0" stored,
    // firstTime true returns false and firstTime false asks; with "1" both return false.
    if (answer.empty() != firstTime || answer == neverAsk)
        return false;

    // A caller without a delegate gets one that stores the answer. The Ref holds it while the
    // panel is built and shown.
    const engine::Ref<LandMarkDelegate> own(delegate ? delegate : engine::autoreleased(new LandMarkDelegate(itemId)));
    const auto panel = engine::Ref<LandMarkPanel>::adopt(
        firstTime
            ? new LandMarkPanel(localized("sf_landmark_finish"), own.get(), localized("sf_landmark_title"), "",
                                localized("sf_landmark_btn_great"), points)
            : new LandMarkPanel(localized("sf_landmark_purchase_again"), own.get(), localized("sf_landmark_title"),
                                localized("sf_landmark_check"), localized("OK"), points));
    if (firstTime)
        panel->adjust();
    GameScene::sharedInstance()->showPanel(panel.get(), "LandMarkPanel");
    return true;
}

LandMarkPanel::LandMarkPanel(const char* content, QMCheckWindowDelegate* delegate, const char* title,
                             const char* checkText, const char* caption, int developPoints)
    : QMCheckWindow(content, delegate, title, checkText, caption), m_developPoints(developPoints)
{
}

void LandMarkPanel::adjust()
{
    // Set before the check for a panel, so that the answer still grants the points when the icon
    // and caption can't be added.
    m_isFirstTime = true;
    hideCheckUI();
    engine::Node* const panel = getPanel();
    if (!panel)
        return;
    const engine::Size& size = panel->getContentSize();
    m_icon = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_dpadd.png");
    m_icon->setPosition(0.45f * size.width, 0.3f * size.height);
    panel->addChild(m_icon);
    constexpr engine::Color3B green{0, 102, 0};
    CFontManager* const fonts = CFontManager::shareFontManager();
    addCaption(panel, ("+" + std::to_string(m_developPoints)),
               {fonts->getSubStatNumberFont().fontFile, fonts->getFontSize(20), green},
               {0.6f * size.width, 0.3f * size.height}, 0.2f * size.width);
}

void LandMarkPanel::addDpUpAnimation()
{
    // The icon is the starting point of the flight. Without it, as when adjust found no panel,
    // nothing flies.
    if (m_icon)
        QMAnimation::flyRewards("+" + std::to_string(m_developPoints) + " DP_UP", m_icon->convertToWorldSpaceAR({}),
                                GameScene::sharedInstance());
}

void LandMarkPanel::clickedButtonAtAtIndex(int index)
{
    // Only the first answer counts; a second tap would add the points again.
    if (std::exchange(m_isAnswered, true))
        return;
    // Keeps the panel alive to the end of the method, even if answering drops its other
    // references.
    const engine::Ref<LandMarkPanel> keep(this);
    if (m_isFirstTime)
    {
        // Only the maximum grows, so the event carries the same current points twice. It is sent
        // after the change, for listeners that read the new maximum.
        PlayerData* const player = GlobalData::instance()->getPlayerData();
        player->setDevPointMax(player->getDevPointMax() + m_developPoints);
        getApp()->getEventCenter()->sigDevPointChanged(player->getDevelopPoints(), player->getDevelopPoints());
        addDpUpAnimation();
    }
    else if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        if (auto* const ring = dynamic_cast<MoveSelectionPopup*>(hud->childByTag(HUDTag::moveSelection)))
            ring->continueTickPress(index != closeButton);
    QMCheckWindow::clickedButtonAtAtIndex(index);
}
