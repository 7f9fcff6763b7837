#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class IntervalAction;
class Layer;
}

/// The opening story of a new farm: three pictures and a letter.
class CGuideStory : public engine::Node,
                    public engine::SelectorResolver,
                    public engine::MemberAssigner,
                    public engine::AnimationDelegate
{
public:
    /// Null when a picture is missing.
    static CGuideStory* create();
    ~CGuideStory() override;
    bool init() override;

    /// A letter with an OK button, not yet added anywhere. Null without a text.
    static engine::Layer* getLetterLayer(const char* textKey, const engine::MenuHandler& onOk);

    void onEnter() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void onSkip(engine::Object* sender);
    void onClose(engine::Object* sender);
    void addDescriptionLabel(engine::Node* picture, int index);
    void addSkipButton(engine::Node* picture);
    static engine::IntervalAction* getFadeInOutAction();
    void hideImages(float = 0);
    void hideOthers(float = 0);
    void fadeOutCCBi(engine::Node* picture);
    void recurFadeOutNodes(engine::Node* node);
    void showLetterContent(float = 0);
    void releaseNodes();

private:
    static constexpr int pictureCount = 3;

    struct Picture
    {
        engine::Weak<engine::Node> node; ///< the root of its layout
        engine::Ref<engine::AnimationManager> animations;
        bool isSkipped = false;
    };

    bool loadPicture(int index);
    /// With its caption and its button.
    void showPicture(int index);
    void removeBackground();

    Picture m_pictures[pictureCount];
    int m_nCurStory = 0; ///< the picture on screen; behind the last one once that has ended
    bool m_hasLetter = false;
};
