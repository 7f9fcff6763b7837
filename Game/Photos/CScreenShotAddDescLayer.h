#pragma once

#include "Engine/Scene/Layer.h"

class MLCursorTextField;
class PhotoLayer;

/// Asks for a few words to go with a picture that is shared.
class CScreenShotAddDescLayer : public engine::Layer
{
public:
    static CScreenShotAddDescLayer* create();
    bool init() override;

    void setScreenShotLayer(PhotoLayer* layer);
    void menuCallback(engine::Object* sender);

private:
    engine::Weak<PhotoLayer> m_screenShotLayer;
    engine::Weak<MLCursorTextField> m_field;
};
