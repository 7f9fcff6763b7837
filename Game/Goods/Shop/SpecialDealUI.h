#pragma once

enum SpecialDealType : int;

/// Hears that a list of special deals was renewed.
class SpecialDealUI
{
public:
    virtual ~SpecialDealUI() = default;

    virtual void refreshSpecialDeal(SpecialDealType type) = 0;
};
