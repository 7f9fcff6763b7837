#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Photos/COperationRecorder.h"
#include "Game/Photos/CScreenShotEditor.h"
#include "Game/Photos/PhotoLayer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CDelegatableTextField.h"

#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Array;
class MenuItemSprite;
class RenderTexture;
class Sprite;
}
class CColorSelector;
class CScrollViewPager;

/// Takes a picture of the farm and lets the player draw, write and put stickers on it.
class CScreenShotEditorLayer : public PhotoLayer,
                               public engine::MemberAssigner,
                               public engine::SelectorResolver,
                               public engine::AnimationDelegate,
                               public engine::ScrollViewDelegate,
                               public CDelegatableTextFieldDelegate,
                               public QMAlertWindowDelegate
{
public:
    static CScreenShotEditorLayer* create();
    /// Over the farm.
    static CScreenShotEditorLayer* createAndShow();
    CScreenShotEditorLayer();
    ~CScreenShotEditorLayer() override;
    bool init() override;

    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void close() override;

    void showHUDLayer(bool show) override;
    /// A picture of the player's level and money, which can come into the photo.
    void showSimpleHUD(bool show);
    /// Null is no message.
    void setShareImageMessage(const char* message);
    bool isQuickCapturing() const { return m_quickNodes; }
    /// At once, with more nodes in the picture.
    void quickCapture(engine::Array* nodes, bool showSimpleHud);
    void saveImage() override;

    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void onTextChanged(CDelegatableTextField* field, const char* added, int length) override;
    void onIMEClosed(CDelegatableTextField* field, bool textIsEmpty, bool byEnter) override;
    void onTextFieldMoveEnd(CDelegatableTextField* field) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewTouchBegan(const engine::Point& point) override;
    void scrollViewTouchEnd(const engine::Point& point) override;
    virtual void onLongPressed(float);

    bool isEditing() const { return m_editor.isEditing(); }
    void closeEditor();

protected:
    enum EditorButton : int
    {
        ButtonSwitchHud = 14,
        ButtonEmojiTool = 15,
        ButtonDrawTool = 16,
        ButtonTextTool = 17,
        ButtonSmallBrush = 18,
        ButtonMiddleBrush = 19,
        ButtonBigBrush = 20,
        ButtonSmallFont = 21,
        ButtonMiddleFont = 22,
        ButtonBigFont = 23,
        ButtonPreviousPage = 24,
        ButtonNextPage = 25,
        ButtonUndo = 26,
        ButtonErase = 27,
        ButtonOpenPreview = 28,
        ButtonClosePreview = 29,
        ButtonHelp = 30
    };

    void press(int button) override;
    void captureScreen() override;
    /// Draws all that belongs into the picture.
    void captureVisit();

    // The editor

    bool initSharePicPanel() override;
    void addCapturePic();
    void initScreenshotEditor();
    void onClickMenuItem(engine::Object* sender);
    void switchMode(int mode);
    void selectBrush(engine::Node* button);
    void selectFont(engine::Node* button);
    void onColorSelectorValueChanged(engine::Object* sender, unsigned event);
    void showTutorial();

    // On the picture

    CDelegatableTextField* addLabel(const engine::Point& point);
    void addEmoji(engine::Sprite* sticker);
    /// Keeps the node inside the picture.
    void adjustNodePos(engine::Node* node);
    engine::Node* findNode(const engine::Point& point);
    void selectNode(engine::Node* node);
    void deselectNode();
    void removeAddNodeCmd(engine::Node* node);
    /// Takes away the labels into which nothing was written.
    void onDeleteNode(float);
    /// Puts the player's work into the picture.
    void regenerateImage();
    void showFullScreenLayer();
    void closeFullScreenLayer();
    void onEnterFullScreenAnimEnd();
    void onExitFullScreenAnimEnd();

private:
    static constexpr const char* previewKey = "meadowrun_sse_dummy.png"; ///< of the composed picture's texture

    void removeEditorPanel();
    CColorSelector* addColorSelector(const char* thumb, const char* track);
    void buildEmojiStrip();
    void undo();
    void askToErase();

    bool isInPicture(const engine::Point& point) const;
    void place(engine::Node* node);
    void frameNode(const engine::Node& node);
    void paint(const engine::Point& from, const engine::Point& to);
    void endTyping();

    LayoutMembers m_nodes;
    engine::Ref<engine::AnimationManager> m_animations;

    engine::Weak<engine::Node> m_simpleHud;
    bool m_isSimpleHudOn = false;
    engine::Ref<engine::Array> m_quickNodes;

    CScreenShotEditor m_editor;
    COperationRecorder m_recorder;
    engine::Weak<engine::Node> m_panel;
    engine::Weak<CColorSelector> m_brushColors;
    engine::Weak<CColorSelector> m_textColors;

    engine::Weak<engine::Sprite> m_picture;
    engine::Ref<engine::Node> m_edits; ///< on the picture: the drawing, the stickers and the labels
    engine::Ref<engine::RenderTexture> m_drawing;
    engine::Ref<engine::Sprite> m_brush;
    engine::Ref<engine::Array> m_placed; ///< stickers and labels, in the order in which they came
    engine::Weak<engine::Node> m_touched;
    engine::Weak<engine::Node> m_selected;
    int m_topOrder = 0;       ///< grows with every selection
    bool m_isDrawn = false;   ///< there is something to erase
    bool m_isChanged = false; ///< the composed picture is out of date

    engine::Ref<engine::ScrollView> m_strip; ///< of emoji to choose from
    std::unique_ptr<CScrollViewPager> m_pager;
    std::vector<std::string> m_emoji; ///< frames, as they lie in the strip
    float m_emojiWidth = 0;
    engine::Point m_stripTouch;
    engine::Weak<engine::Sprite> m_floating; ///< an emoji on its way from the strip to the picture

    engine::Weak<engine::Node> m_preview;
    engine::Weak<engine::MenuItemSprite> m_previewClose;
};
