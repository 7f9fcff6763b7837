/*
 * Draws a random reward from a mystery box, uses the box up and credits rewards. These are
 * separate steps: getRandomType takes nothing from the player, and mysteryBoxUsed is what deducts
 * the box and records the index that was drawn.
 */
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxController.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

engine::String* MysteryBoxController::getRandomType(int boxId, int& rewardIndex)
{
    MysteryBoxData* const box = m_context.getMBoxData(boxId);
    if (!box)
        return nullptr;
    // Turns a position counted from one into an index from zero, so 3 becomes 2. For an unknown
    // box the caller's rewardIndex stays as it was.
    rewardIndex = QMUtils::indexFromRandomVec(box->getItemRate()) - 1;
    return box->getRandomType(rewardIndex);
}

int MysteryBoxController::getRewardNum(int boxId)
{
    const MysteryBoxData* const box = m_context.getMBoxData(boxId);
    return box ? box->getRewardNum() : 0;
}

bool MysteryBoxController::mysteryBoxUsed(int boxId, int rewardIndex)
{
    CGiftService& gifts = *CGiftService::instance();
    // With no box left, nothing is deducted or saved; the caller gets false and a report is made.
    if (gifts.getGiftItemCountById(boxId, false) < 1)
    {
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug,
                                                             "use mysteryBox wrong, box id = %d", boxId);
        return false;
    }
    gifts.deductGift(boxId, 1, "use_mystery_box");
    saveFarmAction("mysteriousGiftUse",
                   {{"mysteriousBoxId", std::to_string(boxId)}, {"rewardIndex", std::to_string(rewardIndex)}});
    return true;
}

bool MysteryBoxController::addReward(IconType type, int count, const char* kind)
{
    const bool isAdded = IconNodeUtil::addReward(type, count, kind);
    // The sound is tied to success, so a reward that couldn't be added stays silent.
    if (isAdded)
        getApp()->getAudioService()->playEffect("collect_barngift.mp3");
    return isAdded;
}
