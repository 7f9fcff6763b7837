/*
 * Reads the announcement, decides whether the player may see it now, and puts the board on the
 * overlay. parseConfig() fills the limits and texts that showLoadingNoticeBoardIfNeeded() tests
 * later. Two daily counters, one for showings and one for a refusal, limit how often the board
 * comes up.
 */
#include "Game/Settings/Notices/CNoticeCenter.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/DailyCount.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/Settings/Notices/CLoadingNoticeBoard.h"
#include "Game/UI/Fx/ConstLayer.h"

#include <utility>

namespace
{
constexpr const char* shownKey = "notice_displayed_today";
constexpr const char* refusedKey = "notice_no_display";
}

void CNoticeCenter::reset()
{
    // The board may be on display while new data arrives, so its pointer survives the return to
    // the defaults.
    engine::Layer* const board = m_ui;
    *this = {};
    m_ui = board;
}

void CNoticeCenter::parseConfig(Zentik::IDataObject* announcement)
{
    reset();
    // Whoever still has to update the game gets no other news.
    if (!announcement || !announcement->isDictionary() || controllers()->getUpdatingGiftController()->needUpdate())
        return;
    // A missing limit becomes 0 and closes the door: without "display_per_day" no showing is
    // allowed, and without "level_max" each level above 0 is too high.
    m_displayPerDay = announcement->tryGetInt32("display_per_day", 0);
    m_minLevel = announcement->tryGetInt32("level_min", 0);
    m_maxLevel = announcement->tryGetInt32("level_max", 0);
    const std::pair<const char*, std::string*> texts[] = {{"url", &m_url},
                                                          {"title", &m_title},
                                                          {"button", &m_buttonText},
                                                          {"jump_url", &m_jumpUrl},
                                                          {"jump_button_text", &m_jumpButtonText},
                                                          {"not_notice_me_today", &m_notToday}};
    // Only keys that are present overwrite, so the check box keeps its default text when the
    // server sends none.
    for (const auto& [key, text] : texts)
        if (announcement->hasKey(key))
            *text = announcement->getString(key, "");
}

bool CNoticeCenter::showLoadingNoticeBoardIfNeeded()
{
    const GlobalData* const session = GlobalData::instance();
    const int level = session->getPlayerData()->getLevel();
    const int shown = getDailyCount(shownKey);
    // Both level limits are inclusive. With two showings a day, counts 0 and 1 pass and 2 does
    // not.
    if (level < m_minLevel || level > m_maxLevel || m_url.empty() || session->getConfigData()->getIsNewUser() ||
        getDailyCount(refusedKey) || shown >= m_displayPerDay)
        return false;

    ConstLayer* const overlay = ConstLayer::sharedInstance();
    // Has to be tested before create(), since the board's constructor sets m_ui.
    if (m_ui || overlay->childByTag(ConstLayer::noticeBoardTag))
        return false;
    CLoadingNoticeBoard* const board = CLoadingNoticeBoard::create();
    if (!board)
        return false;
    overlay->addChild(board, 0, ConstLayer::noticeBoardTag);
    // Counted only after the board is on the overlay, so a failed creation uses up no showing.
    setDailyCount(shownKey, shown + 1);
    return true;
}

void CNoticeCenter::setNotDisplayForToday()
{
    // Any count other than 0 blocks the board.
    setDailyCount(refusedKey, 1);
}
