/*
 * Placeholder bodies for one cell of a package page. The constructor and each method run
 * NOT_BUILT_YET, the destructor is defaulted, and results are null or false. Turning the cell is
 * split over a hit test and three separate methods; none of them starts the next, and neither
 * download result leads on to the image methods.
 */
#include "Game/Promotion/CPackagePromotionCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CPackagePromotionCell::CPackagePromotionCell()
{
    NOT_BUILT_YET;
}

CPackagePromotionCell::~CPackagePromotionCell() = default;

CPackagePromotionCell* CPackagePromotionCell::create()
{
    NOT_BUILT_YET;
    // Null, so a caller must test before it fills the cell through setPrmotionCellData or adds it
    // to a parent.
    return nullptr;
}

bool CPackagePromotionCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CPackagePromotionCell::onEnter()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::onExit()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::setPrmotionCellData(int, int, int)
{
    NOT_BUILT_YET;
}

bool CPackagePromotionCell::containsPointToTurn(const engine::Point&)
{
    NOT_BUILT_YET;
    // False for each point, whatever its coordinates, so a caller that makes startTurn depend on
    // this test starts no turn.
    return false;
}

void CPackagePromotionCell::startTurn()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::turnMiddle()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::turnEnd()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::addItemName()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::addImage()
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::addItemNum(int)
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void CPackagePromotionCell::setIconAreaBase(int)
{
    NOT_BUILT_YET;
}

bool CPackagePromotionCell::checkAreaBaseVaild(engine::Node*)
{
    NOT_BUILT_YET;
    // The node is not looked at, so the answer is false for a null node as well.
    return false;
}

void CPackagePromotionCell::prepareFlip()
{
    NOT_BUILT_YET;
}
