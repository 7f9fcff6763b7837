#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Render/Image.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Menu;
class MenuItemSprite;
class Sprite;
}
class LayerPanZoom;

/// The base of the panels with which the player photographs the farm. Below their viewfinder the farm can still be
/// panned and zoomed. After the flash comes a panel for the picture, which goes to the album or to friends.
class PhotoLayer : public CBaseLayer, public engine::has_slots
{
public:
    ~PhotoLayer() override;
    bool init() override;

    /// White all over, for the caller to fade.
    static engine::Node* getWhiteFlashScreen();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;

    /// The buttons, by their tags.
    void menuCallback(engine::Object* sender);

    /// Into the album of the phone.
    virtual void saveImage();
    void onSaveImage(bool success);
    /// Asks for a few words first.
    void shareImage();
    void actualShareImage(const char* message);
    void onSharedImage(bool success);

protected:
    enum Button : int
    {
        ButtonCamera = 10,
        ButtonClose = 11,
        ButtonSave = 12,
        ButtonShare = 13
    };

    static constexpr const char* pictureKey = "meadowrun.png"; ///< of the picture's texture

    /// The farm knows the panel by this name.
    explicit PhotoLayer(const char* name) : m_name(name) {}

    /// The interface of the game, which doesn't show while the player photographs.
    virtual void showHUDLayer(bool show) = 0;
    /// Takes the picture; there is none without a farm.
    virtual void captureScreen() = 0;
    /// The panel for the picture. False closes it all.
    virtual bool initSharePicPanel() = 0;
    virtual void press(int button);
    /// The album has answered.
    virtual void onSaved() {}

    /// The picture as it was taken.
    engine::Sprite* makePictureSprite();
    engine::Menu* getCaptureMenu() const { return m_captureMenu.get(); }
    void removeCaptureScreen();
    /// The picture, the flash, and then the panel for it.
    void photographFarm();
    void createWhiteFlashAndSchedule();
    void deleteFlashAndCreateSharePanel(engine::Object* flash);

    bool m_isCapturing = true; ///< touches go to the farm
    engine::Ref<engine::Image> m_image;
    std::string m_shareMessage;

private:
    void releaseFarm();
    void initPanel();
    void initCapturePanelMenu();
    void scheduleSaveImageSuccess(float);
    void scheduleSaveImageFail(float);
    void showTip(const char* key);

    const char* m_name;
    engine::Weak<LayerPanZoom> m_camera;
    engine::Weak<engine::Node> m_captureLayer; ///< with the viewfinder and its buttons
    engine::Weak<engine::Menu> m_captureMenu;
};

/// A button with the picture of a frame. A child of the menu.
engine::MenuItemSprite* addPhotoButton(engine::Menu& menu, const engine::MenuHandler& handler, int tag,
                                       const char* frame, const char* pressedFrame,
                                       const char* disabledFrame = nullptr);
