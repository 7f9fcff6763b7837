/*
 * Defines the parsers for discounts and promotions, all marked NOT_BUILT_YET. They come in pairs
 * of a list parser and a parser for one entry, for store items, first purchases, sale packages and
 * lucky packages.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Discount.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Discount::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::clearPromotionDataLua()
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseNormalDiscount(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseNoviceDiscount(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseStoreItemPromotionList(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The item id is an argument of its own, so the caller has to take it from the list and keep it
// matched with its promotion.
void GetInitData_Discount::parseStoreItemPromotion(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseFirstTimesPurchasePromotionList(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseFirstTimesPurchasePromotion(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Takes its target by pointer, while the single item overload below takes a reference.
void GetInitData_Discount::parseBaseInfo(Zentik::IDataObject*, CPromotionBaseContext*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseSalePackageList(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseSalePackage(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseSingleItemPromotion(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The argument count selects the overload: this one works on the context that the caller passes
// in.
void GetInitData_Discount::parseSingleItemPromotion(CSingleItemPromotionContext&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::ParseAllLuckPackagePromotions(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Discount::parseLuckyPackagePromotion(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
