/*
 * An opening story shown from a layout, with a skip button, fades and a letter. The resolver
 * methods are how a layout would connect its named buttons and nodes to this object; they give
 * empty or false results for every name. The fade, hide and letter helpers share no state in this
 * file.
 */
#include "Game/Guide/CGuideStory.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideStory* CGuideStory::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideStory::~CGuideStory() = default;

bool CGuideStory::init()
{
    NOT_BUILT_YET;
    return false;
}

// The handler is neither copied nor called here, and the layer returned is null, so test it before
// adding it to a parent.
engine::Layer* CGuideStory::getLetterLayer(const char*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGuideStory::onEnter()
{
    NOT_BUILT_YET;
}

engine::MenuHandler CGuideStory::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CGuideStory::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False reports that the node was not taken, whatever its name.
bool CGuideStory::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStory::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CGuideStory::onSkip(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideStory::onClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideStory::addDescriptionLabel(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void CGuideStory::addSkipButton(engine::Node*)
{
    NOT_BUILT_YET;
}

// Null, so it must be tested before it is run on a node.
engine::Action* CGuideStory::getFadeInOutAction()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The lone float gives this, hideOthers and showLetterContent the shape of a cocos2d-x scheduled
// callback, which receives the elapsed time.
void CGuideStory::hideImages(float)
{
    NOT_BUILT_YET;
}

void CGuideStory::hideOthers(float)
{
    NOT_BUILT_YET;
}

void CGuideStory::fadeOutCCBi(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGuideStory::recurFadeOutNodes(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGuideStory::showLetterContent(float)
{
    NOT_BUILT_YET;
}

void CGuideStory::releaseNodes()
{
    NOT_BUILT_YET;
}
