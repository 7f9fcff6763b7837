#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Image;
}

/// Takes a picture of the farm, to be saved or shared at once.
class CScreenShotLayer : public CBaseLayer, public engine::has_slots
{
public:
    static CScreenShotLayer* create();
    CScreenShotLayer();
    ~CScreenShotLayer() override;
    bool init() override;

    /// The farm as a picture, for the caller to own; 0 is the size of the window. A picture that goes to a file gives
    /// null.
    static engine::Image* captureScreen(const char* fileName, bool saveToFile, int width, int height);
    static engine::Node* getWhiteFlashScreen();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;

    void menuCallback(engine::Object* sender);
    void updateFacebookBtnLabel(bool loggedIn);
    void saveImage();
    void onSaveImage(bool success);
    void shareImage();
    void actualShareImage(const char* message);
    void onSharedImage(bool success);

protected:
    bool initPanel();
    void initCapturePanelMenu();
    bool initSharePicPanel();
    void addCapturePic();
    void initSharePanelMenu();
    void createWhiteFlashAndSchedule();
    void deleteFlashAndCreateSharePanel(engine::Object* flash);
    void scheduleSaveImageSuccess(float);
    void scheduleSaveImageFail(float);
};
