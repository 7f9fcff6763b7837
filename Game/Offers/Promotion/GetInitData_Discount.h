/*
 * Declares the reader of the offers data, a set of static functions without state of their own.
 * parse is the only public entry because it clears the currency discounts and the Lua data before
 * the section parsers run.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}
class CPromotionBaseContext;
class CSingleItemPromotionContext;

/// Reads the promotions and discounts.
class GetInitData_Discount
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void clearPromotionDataLua();
    static void parseNormalDiscount(Zentik::IDataObject* discount);
    static void parseNoviceDiscount(Zentik::IDataObject* discount);
    static void parseStoreItemPromotionList(Zentik::IDataObject* offers);
    static void parseStoreItemPromotion(int itemId, Zentik::IDataObject* offer);
    static void parseFirstTimesPurchasePromotionList(Zentik::IDataObject* offers);
    static void parseFirstTimesPurchasePromotion(Zentik::IDataObject* offer);
    // Leaves out as it was for each key that the offer lacks, and does nothing when either pointer
    // is null.
    static void parseBaseInfo(Zentik::IDataObject* offer, CPromotionBaseContext* out);
    static void parseSalePackageList(Zentik::IDataObject* packages);
    static void parseSalePackage(Zentik::IDataObject* package);
    /// For the promotion controller's own one.
    static void parseSingleItemPromotion(Zentik::IDataObject* offer);
    // Also used for lucky packages, whose context is passed as out.
    static void parseSingleItemPromotion(CSingleItemPromotionContext& out, Zentik::IDataObject* offer);
    static void ParseAllLuckPackagePromotions(Zentik::IDataObject* offers);
    static void parseLuckyPackagePromotion(Zentik::IDataObject* offer);
};
