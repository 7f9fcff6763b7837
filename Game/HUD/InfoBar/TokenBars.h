#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

/// Counts the player's tokens of one kind.
class CTokenBar : public CInfoBar
{
public:
    void onEnter() override;
    void onExit() override;
    using CInfoBar::infoChanged;
    /// The signal is shared by all tokens.
    virtual void infoChanged(int tokenId, int count);

protected:
    CTokenBar(USER_PROPERTY_TYPE type, int tokenId, const char* iconFrame, bool hasPlusBtn = false)
        : CInfoBar(type), m_tokenId(tokenId), m_iconFrame(iconFrame), m_hasPlusBtn(hasPlusBtn)
    {
    }

    void addIcon() override;
    void initVal() override;

    int m_tokenId;
    const char* m_iconFrame;
    bool m_hasPlusBtn;
};

/// Green tokens, for the token store.
class CGreenTokenBar : public CTokenBar
{
public:
    CGreenTokenBar() : CTokenBar(kPropertyGreenToken, 1001, "panelui_sort_mystery.png") {}
};

/// Yellow tokens, for the token store.
class CYellowTokenBar : public CTokenBar
{
public:
    CYellowTokenBar() : CTokenBar(kPropertyYellowToken, 1002, "panelui_sort_mystery_yellow.png") {}
};

/// Blue tokens, for the token store.
class CBlueTokenBar : public CTokenBar
{
public:
    CBlueTokenBar() : CTokenBar(kPropertyBlueToken, 1003, "panelui_sort_mystery_blue.png") {}
};

/// Purple tokens, for the token store.
class CPurpleTokenBar : public CTokenBar
{
public:
    CPurpleTokenBar() : CTokenBar(kPropertyPurpleToken, 1005, "panelui_sort_mystery_purple.png") {}
};

/// Red tokens, for the token store.
class CRedTokenBar : public CTokenBar
{
public:
    CRedTokenBar() : CTokenBar(kPropertyRedToken, 1004, "panelui_sort_mystery_red.png") {}
};

/// Tokens for the fortune wheel.
class CLuckyWheelTokenBar : public CTokenBar
{
public:
    CLuckyWheelTokenBar() : CTokenBar(kPropertyLuckyWheelToken, 1006, "panelui_sort_zhuanpan.png") {}
};

/// Festival tokens, for the token store. Their icon has a sheet of its own.
class CFestivalTokenBar : public CTokenBar
{
public:
    CFestivalTokenBar() : CTokenBar(kPropertyFestivalToken, 1007, "Icon_festival_1007_0.png", true) {}

protected:
    void addIcon() override;
};

/// Tickets for the cruisers.
class CCruisersTicketBar : public CTokenBar
{
public:
    CCruisersTicketBar() : CTokenBar(kPropertyCruisersToken, 1008, "panelui_sort_chuanpiao.png") {}

protected:
    void addIcon() override;
};
