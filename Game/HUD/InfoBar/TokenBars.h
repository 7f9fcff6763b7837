#pragma once

#include "Game/Common/RewardKind.h"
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
    explicit CTokenBar(TokenId token, bool hasPlusBtn = false)
        : CInfoBar(findToken(token)->counter), m_kind(*findToken(token)), m_hasPlusBtn(hasPlusBtn)
    {
    }

    void addIcon() override;
    void initVal() override;

    const RewardKind& m_kind;
    bool m_hasPlusBtn;
};

/// Green tokens, for the token store.
class CGreenTokenBar : public CTokenBar
{
public:
    CGreenTokenBar() : CTokenBar(GreenToken) {}
};

/// Yellow tokens, for the token store.
class CYellowTokenBar : public CTokenBar
{
public:
    CYellowTokenBar() : CTokenBar(YellowToken) {}
};

/// Blue tokens, for the token store.
class CBlueTokenBar : public CTokenBar
{
public:
    CBlueTokenBar() : CTokenBar(BlueToken) {}
};

/// Purple tokens, for the token store.
class CPurpleTokenBar : public CTokenBar
{
public:
    CPurpleTokenBar() : CTokenBar(PurpleToken) {}
};

/// Red tokens, for the token store.
class CRedTokenBar : public CTokenBar
{
public:
    CRedTokenBar() : CTokenBar(RedToken) {}
};

/// Tokens for the fortune wheel.
class CLuckyWheelTokenBar : public CTokenBar
{
public:
    CLuckyWheelTokenBar() : CTokenBar(WheelToken) {}
};

/// Festival tokens, for the token store.
class CFestivalTokenBar : public CTokenBar
{
public:
    CFestivalTokenBar() : CTokenBar(FestivalToken, true) {}
};

/// Tickets for the cruisers.
class CCruisersTicketBar : public CTokenBar
{
public:
    CCruisersTicketBar() : CTokenBar(CruisersToken) {}

protected:
    void addIcon() override;
};
