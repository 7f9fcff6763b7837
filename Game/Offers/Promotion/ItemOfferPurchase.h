#pragma once

class CSingleItemPromotionContext;

/// The icons of an offer's currencies; null for money.
struct OfferIcons
{
    const char* newPrice;
    const char* oldPrice;
};
OfferIcons getOfferIcons(CSingleItemPromotionContext& offer);

/// Buys what is offered, and shows what it cost. What the player lacks is offered in its place, and then it is false.
bool buyOffer(CSingleItemPromotionContext& offer);
/// Opens the panel that shows what a lucky package holds.
void launchLuckyPackageTips(int storeId = 0);
