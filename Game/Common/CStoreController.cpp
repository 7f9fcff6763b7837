#include "Game/Common/CStoreController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/StoreData.h"

CStoreController::CStoreController() : m_items(engine::Dictionary::create()) {}

CStoreController::~CStoreController() = default;

StoreData* CStoreController::getStoreData(int id) const
{
    return getStoreData(std::to_string(id));
}

StoreData* CStoreController::getStoreData(const std::string& id) const
{
    return static_cast<StoreData*>(m_items->objectForKey(id));
}

engine::Dictionary* CStoreController::getStoreLang()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CStoreController::clearStoreLang()
{
    NOT_BUILT_YET;
}

void CStoreController::swapStoreData()
{
    NOT_BUILT_YET;
}

void CStoreController::clearTempStoreData()
{
    NOT_BUILT_YET;
}

int CStoreController::getExpandItemId(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CStoreController::isProductOfProducerType(int, const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

engine::String* CStoreController::getItemIdByTypeStr(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}
