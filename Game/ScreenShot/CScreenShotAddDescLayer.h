#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Text/TextField.h"

class CScreenShotEditorLayer;
class CScreenShotLayer;

/// Asks for a few words to go with a picture that is shared.
class CScreenShotAddDescLayer : public engine::Layer, public engine::TextFieldDelegate
{
public:
    static CScreenShotAddDescLayer* create();
    bool init() override;

    void setScreenShotLayer(CScreenShotLayer* layer);
    void menuCallback(engine::Object* sender);

private:
    engine::Weak<CScreenShotLayer> m_screenShotLayer;
};

/// The same for the editor.
class CScreenShotEditorAddDescLayer : public engine::Layer, public engine::TextFieldDelegate
{
public:
    static CScreenShotEditorAddDescLayer* create();
    bool init() override;

    void setScreenShotLayer(CScreenShotEditorLayer* layer);
    void menuCallback(engine::Object* sender);

private:
    engine::Weak<CScreenShotEditorLayer> m_screenShotLayer;
};
