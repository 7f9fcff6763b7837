/*
 * Every method here except the defaulted constructor and destructor runs the NOT_BUILT_YET macro
 * first, reads no argument and changes no member. Methods with a result then return a neutral one:
 * nullptr, 0, false, an empty string or an empty list. The out parameters, such as the vector of
 * getAvailableSeafoodVector and the int of getMinDelaySecs4ProcessingStateCells, keep what the
 * caller put in them, so a caller has to set them before the call.
 */
#include "Game/SeafoodHouse/CSeafoodHouseController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/SeafoodHouse/CSeafoodProcessingState.h"

CSeafoodHouseController::CSeafoodHouseController() = default;

CSeafoodHouseController::~CSeafoodHouseController() = default;

engine::String* CSeafoodHouseController::getSelectedStateId() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSeafoodHouseController::setSelectedStateId(engine::String*)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::clearSeafoodData()
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::addFastProcessCost(int, int)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::addSeafoodConfig(int, const CSeafoodConfig&)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::addProcessingState(const CSeafoodProcessingState&)
{
    NOT_BUILT_YET;
}

CSeafoodConfig* CSeafoodHouseController::getSeafoodConfig(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CSeafoodHouseController::getFastProducePrice(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::vector<CSeafoodProcessingState>& CSeafoodHouseController::getProcessingStateVec()
{
    NOT_BUILT_YET;
    // The method returns a reference, so the list must outlive the call; a local one would leave
    // the caller with a dangling reference. Being static, it is made once and shared by all later
    // calls, so an element that a caller adds is still there next time.
    static std::vector<CSeafoodProcessingState> none;
    return none;
}

void CSeafoodHouseController::removeProcessingState(engine::String*)
{
    NOT_BUILT_YET;
}

int CSeafoodHouseController::getFinishedProcessingStateNum()
{
    NOT_BUILT_YET;
    return 0;
}

engine::String* CSeafoodHouseController::generateProcessingid(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSeafoodHouseController::getAvailableSeafoodVector(std::vector<int>&)
{
    NOT_BUILT_YET;
}

int CSeafoodHouseController::tryStartProcessingSeafood(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CSeafoodHouseController::startProcessingSeafood(int)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::getSeafoodProducts(CSeafoodProcessingState*)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::quickFinishProcessingSeafood(CSeafoodProcessingState*, int)
{
    NOT_BUILT_YET;
}

int CSeafoodHouseController::checkSeafoodHouseAvailability()
{
    NOT_BUILT_YET;
    return 0;
}

int CSeafoodHouseController::gotoSeafoodHouse(int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

void CSeafoodHouseController::gotoSeafoodHouseForProduct(int)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::gotoSeafoodHouseHarvest(int)
{
    NOT_BUILT_YET;
}

void CSeafoodHouseController::setSeafoodHouseReopen(bool)
{
    NOT_BUILT_YET;
}

bool CSeafoodHouseController::getSeafoodHouseReopen()
{
    NOT_BUILT_YET;
    return false;
}

int CSeafoodHouseController::getProducerByProduct(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CSeafoodHouseController::canGetProductFromSeafood(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSeafoodHouseController::getPossibleProducerState(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSeafoodHouseController::getPossibleProducerSeafood(int, std::vector<int>*)
{
    NOT_BUILT_YET;
    return false;
}

int CSeafoodHouseController::getMinDelaySecs4ProcessingStateCells(int&)
{
    NOT_BUILT_YET;
    return 0;
}

const char* CSeafoodHouseController::getMinDelayCellSeafoodName()
{
    NOT_BUILT_YET;
    // A literal lives as long as the program, so the caller may keep the pointer and must not free
    // it.
    return "";
}
