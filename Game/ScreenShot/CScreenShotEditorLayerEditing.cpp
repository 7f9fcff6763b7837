/*
 * Holds the editing half of the editor layer: the callbacks from animations, layout, text fields,
 * alerts and scroll views, followed by the helpers for modes, brushes, labels, stickers and the
 * full screen view. The methods with a result return its empty form: false, null or an empty
 * handler. The callbacks are reached through the interfaces that the class inherits, so their
 * signatures must stay in step with those interfaces. None of the bodies calls another.
 */
#include "Game/ScreenShot/CScreenShotEditorLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CScreenShotEditorLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// False for each name, so no node from the layout is reported as taken.
bool CScreenShotEditorLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The braces build an empty MenuHandler, the same answer that the class gives inline for control
// selectors.
engine::MenuHandler CScreenShotEditorLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CScreenShotEditorLayer::onTextChanged(CDelegatableTextField*, const char*, int)
{
    NOT_BUILT_YET;
}

// Both flags are unnamed, so closing by Enter and closing in another way take the same path.
void CScreenShotEditorLayer::onIMEClosed(CDelegatableTextField*, bool, bool)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onTextFieldMoveEnd(CDelegatableTextField*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::scrollViewTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::scrollViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onLongPressed(float)
{
    NOT_BUILT_YET;
}

// The answer is false in each mode, also after switchMode.
bool CScreenShotEditorLayer::isEditing() const
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::closeEditor()
{
    NOT_BUILT_YET;
}

// A caller that goes on only after true stops here.
bool CScreenShotEditorLayer::initSharePicPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::addCapturePic()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::initScreenshotEditor()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onClickMenuItem(engine::Object*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::switchMode(int)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::selectBrush(engine::Node*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::selectFont(engine::Node*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onColorSelectorValueChanged(engine::Object*, unsigned int)
{
    NOT_BUILT_YET;
}

// The point isn't read and the result is null, so the caller tests it before setting text or a
// position.
CDelegatableTextField* CScreenShotEditorLayer::addLabel(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CScreenShotEditorLayer::addEmoji(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::adjustNodePos(engine::Node*)
{
    NOT_BUILT_YET;
}

// Null stands for no node at the point, and it is the result for each point.
engine::Node* CScreenShotEditorLayer::findNode(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CScreenShotEditorLayer::selectNode(engine::Node*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::deselectNode()
{
    NOT_BUILT_YET;
}

// Null is harmless as an argument, as the node isn't followed.
void CScreenShotEditorLayer::removeAddNodeCmd(engine::Node*)
{
    NOT_BUILT_YET;
}

// The float has no influence on what happens.
void CScreenShotEditorLayer::onDeleteNode(float)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::regenerateImage()
{
    NOT_BUILT_YET;
}

// This and closeFullScreenLayer form a pair, each with its own method for the end of the animation
// further down.
void CScreenShotEditorLayer::showFullScreenLayer()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::closeFullScreenLayer()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onEnterFullScreenAnimEnd()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onExitFullScreenAnimEnd()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::showTutorial()
{
    NOT_BUILT_YET;
}
