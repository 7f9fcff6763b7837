#pragma once

#include "Game/Photos/PhotoLayer.h"

namespace engine
{
class Label;
}

/// Takes a picture of the farm, to be saved or shared at once.
class CScreenShotLayer : public PhotoLayer
{
public:
    static CScreenShotLayer* create();
    CScreenShotLayer();
    ~CScreenShotLayer() override;

    /// The farm as a picture, for the caller to own; 0 is the size of the window. A picture that goes to a file gives
    /// null.
    static engine::Image* captureScreen(const char* fileName, bool saveToFile, int width, int height);

    void onEnter() override;
    void onExit() override;
    void saveImage() override;
    void updateFacebookBtnLabel(bool loggedIn);

protected:
    void showHUDLayer(bool show) override;
    void captureScreen() override;
    bool initSharePicPanel() override;
    void onSaved() override;

private:
    void addCapturePic(const engine::Size& panel);
    void initSharePanelMenu(const engine::Size& panel);

    engine::Weak<engine::MenuItemSprite> m_saveButton;
    engine::Weak<engine::Label> m_shareLabel;
};
