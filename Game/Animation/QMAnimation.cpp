/*
 * Offers labels through showAnimatedLabel overloads, three of which have the same parameter list
 * as a constructor. They don't call those constructors, so no QMAnimation object comes from them
 * and nothing is added to the node passed in.
 */
#include "Game/Animation/QMAnimation.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMAnimation::showAnimatedLabel(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*)
{
    NOT_BUILT_YET;
}

void QMAnimation::showAnimatedLabel(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*,
                                    bool, bool, int)
{
    NOT_BUILT_YET;
}

// The fifth parameter separates this from the overload above: a Sprite with one int here, two
// bools and an int there.
void QMAnimation::showAnimatedLabel(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*,
                                    engine::Sprite*, int)
{
    NOT_BUILT_YET;
}

// The one overload with two points and a CallFunction; that callback is not run.
void QMAnimation::showAnimatedLabel(const std::string&, const engine::Point&, const engine::Point&,
                                    const engine::Color3B&, engine::Node*, engine::Sprite*, engine::CallFunction*, int)
{
    NOT_BUILT_YET;
}

QMAnimation::QMAnimation(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*)
{
    NOT_BUILT_YET;
}

QMAnimation::QMAnimation(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*, bool, bool,
                         int)
{
    NOT_BUILT_YET;
}

QMAnimation::QMAnimation(const std::string&, const engine::Point&, const engine::Color3B&, engine::Node*,
                         engine::Sprite*, int)
{
    NOT_BUILT_YET;
}

// Has no counterpart call in this class, so removal is up to whoever calls it.
void QMAnimation::removeAnimation()
{
    NOT_BUILT_YET;
}
