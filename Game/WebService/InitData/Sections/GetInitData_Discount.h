/*
 * Declares a stateless set of static parsers for promotions and discounts. Outside code enters
 * through parse; the protected helpers are open to this class and classes derived from it.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}
// Forward declarations are enough here, as both contexts appear just as a pointer or a reference.
// Code that uses their members has to include their headers.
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
    static void parseStoreItemPromotionList(Zentik::IDataObject* promotions);
    static void parseStoreItemPromotion(int itemId, Zentik::IDataObject* promotion);
    static void parseFirstTimesPurchasePromotionList(Zentik::IDataObject* promotions);
    static void parseFirstTimesPurchasePromotion(Zentik::IDataObject* promotion);
    // Takes just the base context, whatever kind of promotion the data belongs to.
    static void parseBaseInfo(Zentik::IDataObject* promotion, CPromotionBaseContext* out);
    static void parseSalePackageList(Zentik::IDataObject* packages);
    static void parseSalePackage(Zentik::IDataObject* package);
    /// For the promotion controller's own one.
    static void parseSingleItemPromotion(Zentik::IDataObject* promotion);
    // Mind the order: the target comes first here but last in parseBaseInfo.
    static void parseSingleItemPromotion(CSingleItemPromotionContext& out, Zentik::IDataObject* promotion);
    static void ParseAllLuckPackagePromotions(Zentik::IDataObject* promotions);
    static void parseLuckyPackagePromotion(Zentik::IDataObject* promotion);
};
