/*
 * The NeighborLayer methods for text input, sorting buttons and searching. They hold the
 * NOT_BUILT_YET marker and give false or null where a value is due. The press and select handlers
 * do not lead on to sortNeighbors, and the text callbacks do not lead on to
 * doSearchAndLoadResults. No choice or keyword is stored between calls.
 */
#include "Game/Neighbor/ListPanel/NeighborLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/NeighborsSortingRules.h"

// In the cocos2d text field delegate, false lets the default action go ahead and true blocks it.
// Attaching to the keyboard is therefore allowed here.
bool NeighborLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

// False again permits the action, so the keyboard may close.
bool NeighborLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    NOT_BUILT_YET;
    return false;
}

// The text is accepted into the field, because only true would stop the insertion. The length
// comes as a separate int beside the characters.
bool NeighborLayer::onTextFieldInsertText(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

// False lets the deletion happen; true would keep the character.
bool NeighborLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::onSelectDropdownMenuItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::loadSortingRuleDesc()
{
    NOT_BUILT_YET;
}

bool NeighborLayer::initSortingBtnPanel()
{
    NOT_BUILT_YET;
    return false;
}

// The rules come by const reference, so the caller's vector is neither copied nor changed. The
// sprite passed in is not the one returned: the result is null.
engine::NineSliceSprite* NeighborLayer::createSortingBtnsBackground(engine::NineSliceSprite*,
                                                                    const std::vector<NeighborsSortingRules>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Gives null rather than an empty array, also when the rule list is empty, so test before looping.
engine::Array* NeighborLayer::createSortingRuleBtns(engine::Node*, const std::vector<NeighborsSortingRules>&,
                                                    const engine::Size&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void NeighborLayer::addSortingRuleIconAndDesc(engine::Node*, NeighborsSortingRules)
{
    NOT_BUILT_YET;
}

// Null for any rule. addSortingRuleIconAndDesc does not call this, so its node gets no icon from
// here.
engine::Sprite* NeighborLayer::createSortingRuleIcon(NeighborsSortingRules)
{
    NOT_BUILT_YET;
    return nullptr;
}

void NeighborLayer::selectSortingBtn()
{
    NOT_BUILT_YET;
}

void NeighborLayer::onTouchSortingBtn(engine::Node*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::restoreTouchedSortingBtn()
{
    NOT_BUILT_YET;
}

void NeighborLayer::cancelSelectSortingBtn()
{
    NOT_BUILT_YET;
}

void NeighborLayer::onButtonTriangleClicked()
{
    NOT_BUILT_YET;
}

// Independent of showSortingRulesBtns: showing or hiding one does not carry over to the other.
void NeighborLayer::showSortingRulesBtnsBackground(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::showSortingRulesBtns(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::onSortingBtnPressed(engine::Node*)
{
    NOT_BUILT_YET;
}

void NeighborLayer::sortNeighbors(NeighborsSortingRules)
{
    NOT_BUILT_YET;
}

void NeighborLayer::onArrowClicked()
{
    NOT_BUILT_YET;
}

void NeighborLayer::updateArrowMenu()
{
    NOT_BUILT_YET;
}

// False for any node and point; neither is read, so a null node does no harm here.
bool NeighborLayer::isTouchInNode(engine::Node*, const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool NeighborLayer::initTextField()
{
    NOT_BUILT_YET;
    return false;
}

// Passing a const char* builds a temporary std::string, so that pointer must not be null. A
// reference to the keyword must not be kept past the call.
void NeighborLayer::doSearchAndLoadResults(const std::string&, bool)
{
    NOT_BUILT_YET;
}

bool NeighborLayer::initDropdowMenuData()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborLayer::onMenuItemTrianggle()
{
    NOT_BUILT_YET;
}
