/*
 * Builds the controller together with its five promotion contexts and answers questions about
 * which offers apply. Apart from the construction and the defaulted destructor, the bodies run
 * NOT_BUILT_YET and return false, zero, null or an empty value, without asking the contexts.
 * Queries therefore do not depend on the setters or on the countdown methods having been called
 * before. Methods of the same class that deal with purchases and the RC tree are defined in two
 * sibling source files.
 */
#include "Game/Promotion/CPromotionController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Promotion/CSalePackageContext.h"
#include "Game/Promotion/CSingleItemPromotionContext.h"
#include "Game/Promotion/CStoreItemPromotionContext.h"

// The contexts exist before the constructor body starts, so code in the body may rely on them.
// Members are initialised in the order the class declares them, whatever the order of this list,
// so no context should depend on another through the list order. If one allocation throws, the
// members already built are destroyed again. Each make_unique needs the complete type, which is
// why the five context headers are included above.
CPromotionController::CPromotionController()
    : m_storeItem(std::make_unique<CStoreItemPromotionContext>()),
      m_firstTimes(std::make_unique<CFirstTimesPurchasePromotionContext>()),
      m_salePackages(std::make_unique<CSalePackageContext>()),
      m_singleItem(std::make_unique<CSingleItemPromotionContext>()),
      m_luckyPackages(std::make_unique<CAllLuckyPackageContexts>())
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header because deleting through a unique_ptr needs a complete
// type, and the context headers are included in this file. Moved to a place with just forward
// declarations, it would fail to compile.
CPromotionController::~CPromotionController() = default;

int CPromotionController::getRCPromotionWillPopup()
{
    NOT_BUILT_YET;
    return 0;
}

int CPromotionController::getRCPromotionWillShowIcon()
{
    NOT_BUILT_YET;
    return 0;
}

engine::Sprite* CPromotionController::getSpeicialPromotionIcon()
{
    NOT_BUILT_YET;
    // No icon: the caller must test for null before it adds the sprite to a parent. The matching
    // string getter returns an empty string, which needs no such test.
    return nullptr;
}

std::string CPromotionController::getSpeicialPromotionString()
{
    NOT_BUILT_YET;
    return {};
}

void CPromotionController::updatePromotionBtnAfterPurchase()
{
    NOT_BUILT_YET;
}

PromotionType CPromotionController::autoChoosePromotion()
{
    NOT_BUILT_YET;
    // Empty braces value-initialise the result. For an enum that is the value 0, so what the
    // caller sees depends on which enumerator, if any, has that value.
    return {};
}

bool CPromotionController::ifDiyPromotionValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::ifBonusDiscountValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::checkPromotionWithinLua()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isInBGroup()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isNovicePromotionAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isNovicePackageAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isPackagePromotionAvailable()
{
    NOT_BUILT_YET;
    return false;
}

// A separate overload that takes an int. It does not fall back on the version without arguments,
// so a change to one has no effect on the other.
bool CPromotionController::isPackagePromotionAvailable(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::getIfSpecialPromotionValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isPromotionValid()
{
    NOT_BUILT_YET;
    return false;
}

bool CPromotionController::isAutoShowFourNovicePromotion()
{
    NOT_BUILT_YET;
    return false;
}

int64_t CPromotionController::getFourNovicePromotionCountTimes()
{
    NOT_BUILT_YET;
    return 0;
}

int64_t CPromotionController::getPackageNovicePromotionCountTimes()
{
    NOT_BUILT_YET;
    return 0;
}

double CPromotionController::getFourNovicePromotionBeginDate()
{
    NOT_BUILT_YET;
    return 0;
}

// Keeps nothing: after a call with 100.0, getFourNovicePromotionBeginDate still returns 0.
void CPromotionController::setFourNovicePromotionBeginDate(double)
{
    NOT_BUILT_YET;
}

double CPromotionController::getFourNovicePromotionLastShowDate()
{
    NOT_BUILT_YET;
    // The 0 is converted to a double, 0.0. The same value comes back whether or not the setter
    // below has run.
    return 0;
}

void CPromotionController::setFourNovicePromotionLastShowDate(double)
{
    NOT_BUILT_YET;
}

void CPromotionController::startPromotionCountDown(PromotionType)
{
    NOT_BUILT_YET;
}

void CPromotionController::stopPromotionCountDown(PromotionType)
{
    NOT_BUILT_YET;
}

void CPromotionController::promotionCountDown(float)
{
    NOT_BUILT_YET;
}

std::string CPromotionController::getDiscountRemainTime(PromotionType)
{
    NOT_BUILT_YET;
    // An empty string for each type, so a label fed with it shows no text rather than a time of
    // zero.
    return {};
}

// The three results go out through references, and none is written here. A caller must give its
// variables a value first, since reading an uninitialised local afterwards is undefined behaviour.
void CPromotionController::getSpecialPromotionNearestDeadline(PromotionType&, int64_t&, int&)
{
    NOT_BUILT_YET;
}

int64_t CPromotionController::getSpecialPromotionEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

void CPromotionController::getPopPromotionTypeAndIndex()
{
    NOT_BUILT_YET;
}

void CPromotionController::onCallSPecialPromotionLayer()
{
    NOT_BUILT_YET;
}

void CPromotionController::closeDiscountLayer()
{
    NOT_BUILT_YET;
}

void CPromotionController::discountLayerPageChanged()
{
    NOT_BUILT_YET;
}

bool CPromotionController::isLuaEnabled()
{
    NOT_BUILT_YET;
    return false;
}

void CPromotionController::resetFourNoviceValideTime()
{
    NOT_BUILT_YET;
}

// The first three parameters are references and the last three are values, so just the first three
// can carry a result back. They keep what the caller put in: with 500 as the second argument and
// 300 as the fifth, the second is still 500 after the call.
void CPromotionController::compareEndTime(PromotionType&, int64_t&, int64_t&, PromotionType, int64_t, int64_t)
{
    NOT_BUILT_YET;
}
