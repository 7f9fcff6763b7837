/*
 * Gives the members of QMAnimationBone bodies that ignore their arguments and run NOT_BUILT_YET,
 * after which those with a result return a fixed one: null for objects and nodes, false for
 * yes-or-no answers.
 */
#include "Game/Common/Nodes/QMAnimationBone.h"

#include "Engine/Platform/NotBuiltYet.h"

QMAnimationBone* QMAnimationBone::create(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

const char* QMAnimationBone::getAvailableBonePath(const char*)
{
    NOT_BUILT_YET;
    // An empty string rather than null, so the result can still be read as a C string.
    return "";
}

void QMAnimationBone::loadTextureAltas(const char*, const char*)
{
    NOT_BUILT_YET;
}

QMAnimationBone::QMAnimationBone()
{
    NOT_BUILT_YET;
}

QMAnimationBone::~QMAnimationBone() = default;

bool QMAnimationBone::init(const char*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void QMAnimationBone::setAnimationTimeScale(float)
{
    NOT_BUILT_YET;
}

void QMAnimationBone::playAnimation(const char*, float, float, float, unsigned int, const char*, const char*, bool,
                                    bool, bool)
{
    NOT_BUILT_YET;
}

bool QMAnimationBone::containAnimation(const char*) const
{
    NOT_BUILT_YET;
    // The answer is the same for each name, so it tells nothing about which animations exist.
    return false;
}

engine::String* QMAnimationBone::getAnimationList() const
{
    NOT_BUILT_YET;
    // Null, not an empty list: check it before reading.
    return nullptr;
}

engine::Node* QMAnimationBone::getNode(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* QMAnimationBone::getBoxNode() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMAnimationBone::setBoneTexture(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

engine::Node* QMAnimationBone::setBoneTexture(const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // The node passed in is neither kept nor released here, so it stays with the caller.
    return nullptr;
}

void QMAnimationBone::setBoneVisible(const char*, bool)
{
    NOT_BUILT_YET;
}

void QMAnimationBone::setAllChildrentOpacity(unsigned char)
{
    NOT_BUILT_YET;
}

void QMAnimationBone::registerScriptEventHandler(const char*, int)
{
    NOT_BUILT_YET;
}

void QMAnimationBone::unregisterScriptEventHandler(const char*)
{
    NOT_BUILT_YET;
}

void QMAnimationBone::unregisterAllScriptHandler()
{
    NOT_BUILT_YET;
}

void QMAnimationBone::onEventHandler(engine::Node*, const engine::ArmatureEvent&)
{
    NOT_BUILT_YET;
}
