#pragma once

#include "Game/HUD/InfoBar/CCleanDecoBar.h"

/// Counter of neighbours' dishes eaten today, with the limit.
class CKitchenVisitBar : public CCleanDecoBar
{
public:
    CKitchenVisitBar() { type = kPropertyKitchenVisit; }

    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender) override;

protected:
    void addIcon() override;
    void initVal() override;
};

/// Counter of helps given at a neighbour's friend tree.
class CFriendTreeVisitBar : public CCleanDecoBar
{
public:
    CFriendTreeVisitBar() { type = kPropertyFriendTree; }

    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender) override;

protected:
    void addIcon() override;
    void initVal() override;
    void updateNum() override;
};

/// Counter of fertilizing on a close friend's farm.
class CBuddyFertilizeBar : public CCleanDecoBar
{
public:
    CBuddyFertilizeBar() { type = kPropertyBuddyFertilize; }

    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender) override;

protected:
    void addIcon() override;
    void initVal() override;
    void updateNum() override;
};

/// Counter of decorations cleaned on a close friend's farm.
class CBuddyCleanDecoBar : public CCleanDecoBar
{
public:
    CBuddyCleanDecoBar() { type = kPropertyBuddyCleanDeco; }

    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender) override;

protected:
    void addIcon() override;
    void initVal() override;
    void updateNum() override;
};

/// Counter of helps for a close friend's rare seeds.
class CBuddyFluidBar : public CCleanDecoBar
{
public:
    CBuddyFluidBar() { type = kPropertyBuddyFluid; }

    void onEnter() override;
    void onExit() override;
    void menuCallback(engine::Object* sender) override;

protected:
    void addIcon() override;
    void initVal() override;
    void updateNum() override;
    void relationExpChanged(int relationExperience);
};
