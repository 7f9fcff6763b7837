/*
 * Answers questions about the catalogue with neutral values: null, 0, false or empty text, each
 * after NOT_BUILT_YET. Two results are real objects that outlive the call, the list from
 * getStoreList() and the price context, because both sit in function-local statics.
 */
#include "Game/Store/CShopController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/Store/CDynamicPriceContext.h"
#include "Library/Util/Lasting.h"

CShopController::CShopController()
{
    NOT_BUILT_YET;
}

CShopController::~CShopController() = default;

std::vector<StoreData*>& CShopController::getStoreList()
{
    NOT_BUILT_YET;
    // Static because the function returns a reference, and a plain local would be gone by then.
    // The one vector is shared by all callers and isn't const, so an entry added by one is seen by
    // the next.
    static std::vector<StoreData*> none;
    return none;
}

void CShopController::fillShopData(SceneType)
{
    NOT_BUILT_YET;
}

engine::Dictionary* CShopController::getShopDict()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CShopController::updateShopDict(bool)
{
    NOT_BUILT_YET;
}

int CShopController::getDiscountDecoNum() const
{
    NOT_BUILT_YET;
    return 0;
}

ShopData* CShopController::getShopData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShopData* CShopController::getShopDataForRC(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShopData* CShopController::getShopDataForType(int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CShopController::getKindForID(int)
{
    NOT_BUILT_YET;
    return {};
}

// Neither reference parameter is written, so the caller's price and currency keep the values they
// had. Set both before the call.
void CShopController::getItemPrice(int, int&, USER_PROPERTY_TYPE&, bool)
{
    NOT_BUILT_YET;
}

int CShopController::getItemCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CShopController::willItemShowInShop(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

bool CShopController::isShopItemForScene(int, SceneType)
{
    NOT_BUILT_YET;
    return false;
}

void CShopController::setIAPCurrencyAndPrice(const std::string&)
{
    NOT_BUILT_YET;
}

void CShopController::onPurchasedDiySuccessfully(int, const std::string&)
{
    NOT_BUILT_YET;
}

void CShopController::setShopTab(int, int)
{
    NOT_BUILT_YET;
}

// The ShopTab passed in comes back as it was, so the caller has to fill it beforehand.
void CShopController::getShopTab(ShopTab&)
{
    NOT_BUILT_YET;
}

// One context serves every controller, since the static belongs to the function and not to an
// object. It is set up on the first call.
CDynamicPriceContext* CShopController::getDynamicPriceContext()
{
    static Zentik::Lasting<CDynamicPriceContext> one;
    return one.get();
}

// False for each pair means that no entry goes before another. That is still a valid strict weak
// ordering, so a standard sort may use it and treats all entries as equal.
bool CShopController::compareStoreData(StoreData*, StoreData*)
{
    NOT_BUILT_YET;
    return false;
}
