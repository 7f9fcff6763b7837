/*
 * Declares one layer that acts as its own listener: it inherits the delegate interfaces for
 * animations, scroll views, text fields and alert windows, along with the two that bind a layout
 * to code. Events from these sources therefore arrive as overrides on the layer itself, next to
 * the public methods for capture, saving and sharing and the protected helpers for editing.
 * Whoever holds the layer through one of these interfaces depends on it staying alive. The class
 * declares no fields of its own.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Text/CDelegatableTextField.h"

#include <string>

namespace engine
{
// Declaring the names is enough, since Array and Sprite appear below only as pointers; a file that
// uses their members must include their headers.
class Array;
class Sprite;
}

/// Takes a picture of the farm and lets the player draw, write and put stickers on it.
class CScreenShotEditorLayer : public CBaseLayer,
                               public engine::has_slots,
                               public engine::MemberAssigner,
                               public engine::SelectorResolver,
                               public engine::AnimationDelegate,
                               public engine::ScrollViewDelegate,
                               public CDelegatableTextFieldDelegate,
                               public QMAlertWindowDelegate
{
public:
    // Returns a plain pointer that may be null.
    static CScreenShotEditorLayer* create();
    /// Over the farm.
    static CScreenShotEditorLayer* createAndShow();
    CScreenShotEditorLayer();
    // Overrides a virtual destructor, so deleting the layer through that base type also runs this
    // one.
    ~CScreenShotEditorLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;

    void showHUDLayer(bool show);
    void showSimpleHUD(bool show);
    /// Null is no message.
    void setShareImageMessage(const char* message);
    void removeCaptureScreen();
    void captureScreen();
    // Const and without arguments, so asking changes nothing in the layer.
    bool isQuickCapturing() const;
    /// At once, with more nodes in the picture.
    void quickCapture(engine::Array* nodes, bool showSimpleHud);

    void menuCallback(engine::Object* sender);
    void saveImage();
    // The outcome comes in as an argument, apart from saveImage, which returns nothing; a caller
    // of saveImage can't learn from the call itself whether it worked. onSharedImage stands in the
    // same relation to shareImage.
    void onSaveImage(bool success);
    void shareImage();
    // Takes the message as an argument, whereas shareImage takes none.
    void actualShareImage(const char* message);
    void onSharedImage(bool success);

    void completedAnimationSequenceNamed(const char* name) override;
    // Part of the layout binding: the node comes with the name it has in the layout, and the bool
    // tells the binder whether the name was taken.
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Resolves no control selector: each name gets an empty handler. Menu items are resolved by
    // the method above, so a control in the layout needs another way to reach the layer.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void onTextChanged(CDelegatableTextField* field, const char* added, int length) override;
    // Carries two separate facts about the closing, whether the text is empty and whether Enter
    // caused it, and they can occur in any combination.
    void onIMEClosed(CDelegatableTextField* field, bool textIsEmpty, bool byEnter) override;
    void onTextFieldMoveEnd(CDelegatableTextField* field) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    // Moving or zooming the view causes no reaction in this layer; the empty bodies are there to
    // satisfy the interface.
    void scrollViewDidScroll(engine::ScrollView*) override {}
    void scrollViewDidZoom(engine::ScrollView*) override {}
    void scrollViewTouchBegan(const engine::Point& point) override;
    void scrollViewTouchEnd(const engine::Point& point) override;
    // Virtual without override, so a derived class can replace the reaction to a long press.
    virtual void onLongPressed(float);

    bool isEditing() const;
    void closeEditor();

protected:
    bool initPanel();
    void initCapturePanelMenu();
    /// Draws all that belongs into the picture.
    void captureVisit();
    void createWhiteFlashAndSchedule();
    void deleteFlashAndCreateSharePanel(engine::Object* flash);
    void scheduleSaveImageSuccess(float);
    void scheduleSaveImageFail(float);

    // Returns a bool, so the caller can tell whether the panel is there before relying on it.
    bool initSharePicPanel();
    void addCapturePic();
    void initScreenshotEditor();
    void onClickMenuItem(engine::Object* sender);
    // The mode is a bare int, so the compiler won't reject a value that isn't a mode.
    void switchMode(int mode);
    void selectBrush(engine::Node* button);
    void selectFont(engine::Node* button);
    // A plain unsigned is the same type as the unsigned int in the definition.
    void onColorSelectorValueChanged(engine::Object* sender, unsigned event);
    // Hands the field back so that the caller can go on with it, after a test for null.
    CDelegatableTextField* addLabel(const engine::Point& point);
    void addEmoji(engine::Sprite* sticker);
    /// Keeps the node inside the picture.
    void adjustNodePos(engine::Node* node);
    // A result of null has to be handled before the node is passed on to selectNode or
    // adjustNodePos.
    engine::Node* findNode(const engine::Point& point);
    void selectNode(engine::Node* node);
    void deselectNode();
    void removeAddNodeCmd(engine::Node* node);
    // Takes a float and no node, so the node meant can't be named by the caller.
    void onDeleteNode(float);
    /// Puts the player's work into the picture.
    void regenerateImage();
    void showFullScreenLayer();
    void closeFullScreenLayer();
    void onEnterFullScreenAnimEnd();
    void onExitFullScreenAnimEnd();
    void showTutorial();
};
