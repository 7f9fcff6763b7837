/*
 * Gives the members of CPaymentWebService bodies that run the NOT_BUILT_YET marker; the vector
 * passed to writeParametersPost keeps its contents, and the destructor is defaulted.
 */
#include "Game/WebService/CPaymentWebService.h"

#include "Engine/Platform/NotBuiltYet.h"

#include <rapidjson/document.h>

CPaymentWebService::CPaymentWebService()
{
    NOT_BUILT_YET;
}

CPaymentWebService::~CPaymentWebService() = default;

void CPaymentWebService::addThroughCargo(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CPaymentWebService::addCargoEntry()
{
    NOT_BUILT_YET;
}

void CPaymentWebService::writeParametersPost(std::vector<char>&)
{
    NOT_BUILT_YET;
}
