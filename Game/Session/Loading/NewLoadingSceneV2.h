/*
 * Shows text and progress while the game loads, and can carry a splash on top. LoadingScreen
 * brings the calls for text, steps and progress, which this scene overrides. SplashDecorated
 * brings setSplash(), which hands a new splash back through onSplashReady(). The parts of the
 * picture are kept as members, so that later calls can change them.
 */
#pragma once

#include "Engine/Base/Color.h"
#include "Game/Session/Loading/KnownPictures.h"
#include "Game/Session/Loading/LoadingScreen.h"
#include "Game/Session/Loading/SplashDecorated.h"

#include <string>

namespace engine
{
// Declarations are enough for types that appear only as pointers here; Size and Color3B are held
// by value and need their full definitions.
class Label;
class NineSliceSprite;
class Scene;
class Sprite;
}

/// The full-screen loading scene of the own farm.
class NewLoadingSceneV2 : public LoadingScreen, public SplashDecorated
{
public:
    static constexpr int sceneTag = 1111;

    /// A reload takes the farm scene that is there already, and shows no splash.
    static engine::Scene* scene(bool reload, bool lightLoad, bool showImageAd);
    static NewLoadingSceneV2* create();
    NewLoadingSceneV2();
    ~NewLoadingSceneV2() override;
    bool init() override;

    void setLoadingText(const char* text) override;
    void setProgressText(const char* text) override;
    void setProgress(float fraction) override;
    void repositionLabel(bool centred) override;
    void showLoadingBar(bool visible);
    bool isLightLoad() const { return m_isLightLoad; }
    void addFarmIdLabel();
    void addVersionLabel();
    std::string getRandomTip();

    void onEnter() override;
    void onExit() override;
    void onSplashDismiss() override;
    // Called by setSplash() once m_splash and the splash's delegate are set. m_splash is only a
    // weak reference, so something else, such as a parent node, has to keep the splash alive.
    void onSplashReady(SplashAble* splash) override;

protected:
    void updateLoadingProgress(int current, int count) override;
    void showProgress(bool visible) override;
    void showTip() override;
    void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count) override;
    void onUpdateUnzippingProgress(int done, int total);
    void onChangeLightLoadToNormalLoad();
    void startGame(float);

private:
    // What it is made of

    void readColors();
    void addLogo();
    void addBar();
    void addTips();
    void addBarHead();
    void addLabels();

    void showUnpacking();
    void readKnownPicture(float);
    static void signInOnce();

    bool m_showsImageAd = false;
    KnownPictures m_knownPictures;
    engine::Label* m_progress = nullptr;
    engine::Label* m_progressShadow = nullptr;
    engine::Label* m_text = nullptr;
    engine::Label* m_textShadow = nullptr;
    float m_lineHeight = 0; ///< of the text's middle
    // Starts at 0, so it must be set before anything divides by it. With 8 steps, 2 done are a
    // quarter, which takes a float division because both counts are int.
    int m_barSteps = 0;     ///< that fill the bar in equal parts
    int m_barStepsDone = 0;
    engine::Node* m_barBackground = nullptr;
    engine::Sprite* m_fillMask = nullptr;
    engine::Size m_tileSize;
    float m_barOffset = 0; ///< part of a tile's height
    engine::Sprite* m_barHead = nullptr;
    engine::NineSliceSprite* m_tipsBackground = nullptr;
    engine::Color3B m_tipsColor{78, 128, 6};
    engine::Color3B m_textColor{255, 255, 255};
    engine::Color3B m_shadowColor{150, 100, 35};
};
