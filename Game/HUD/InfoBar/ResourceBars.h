#pragma once

#include "Game/HUD/InfoBar/CPropertyBar.h"

/// Counts the player's coins.
class CCoinsBar : public CPropertyBar
{
public:
    CCoinsBar();

protected:
    int readAmount() override;
};

/// Counts the player's premium currency.
class CRcBar : public CPropertyBar
{
public:
    CRcBar();

protected:
    int readAmount() override;
};

/// Counts the normal fertilizer left.
class CNorFertiBar : public CPropertyBar
{
public:
    CNorFertiBar();

protected:
    int readAmount() override;
};

/// Counts the super fertilizer left.
class CSupFertiBar : public CPropertyBar
{
public:
    CSupFertiBar();

protected:
    int readAmount() override;
};

/// Counts the normal kettles left.
class CNorKettBar : public CPropertyBar
{
public:
    CNorKettBar();

protected:
    int readAmount() override;
};

/// Counts the super kettles left.
class CSupKettBar : public CPropertyBar
{
public:
    CSupKettBar();

protected:
    int readAmount() override;
};

/// Counts the player's gas.
class CGasBar : public CPropertyBar
{
public:
    CGasBar();

protected:
    int readAmount() override;
};

/// Counts the normal saws left.
class CNorSawBar : public CPropertyBar
{
public:
    CNorSawBar();

protected:
    int readAmount() override;
};

/// Counts the super saws left. They are sold on the second farm only.
class CSupSawBar : public CPropertyBar
{
public:
    CSupSawBar();
    void onEnter() override;

protected:
    int readAmount() override;
};

/// Counts the fishing chances left.
class CFishingChanceBar : public CPropertyBar
{
public:
    CFishingChanceBar();

protected:
    int readAmount() override;
};

/// Counts the fluid for rare seeds.
class CFluidBar : public CPropertyBar
{
public:
    CFluidBar();

protected:
    int readAmount() override;
};

/// Counts the skill lab's essence points.
class CEssenceBar : public CPropertyBar
{
public:
    CEssenceBar();

protected:
    int readAmount() override;
};

/// Counts the player's trade currency.
class CTradeCurrencyBar : public CPropertyBar
{
public:
    CTradeCurrencyBar();

protected:
    int readAmount() override;
};

/// Counts the player's fish coins.
class CFishCoinBar : public CPropertyBar
{
public:
    CFishCoinBar();

protected:
    int readAmount() override;
};

/// Counts the OP, which automation uses up.
class COpBar : public CInfoBar
{
public:
    COpBar() : CInfoBar(kPropertyOp) {}

    void onEnter() override;
    void onExit() override;
    /// The signal brings the change, not the amount.
    virtual void infoChanged1(int change, bool flag);

protected:
    void addIcon() override;
    void initVal() override;
};
