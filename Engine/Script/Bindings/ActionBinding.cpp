#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptClass.h"

namespace engine
{
namespace
{
/// Scripts may also give the steps as a plain table.
template <class T> T* inOrder(const std::vector<IntervalAction*>& steps)
{
    Array* const list = Array::create();
    for (IntervalAction* step : steps)
        list->addObject(step);
    return T::create(list);
}

const auto action = ScriptClass<Action, Object>("Engine", "Action")
                        .method("getTag", &Action::getTag)
                        .method("setTag", &Action::setTag)
                        .method("getTarget", &Action::getTarget)
                        .method("isDone", &Action::isDone);

const auto intervalAction = ScriptClass<IntervalAction, Action>("Engine", "IntervalAction")
                                .method("getDuration", &IntervalAction::getDuration)
                                .method("getElapsed", &IntervalAction::getElapsed)
                                .method("reverse", &IntervalAction::reverse);

const auto moveTo = ScriptClass<MoveTo, IntervalAction>("Engine", "MoveTo").function("create", &MoveTo::create);

const auto moveBy = ScriptClass<MoveBy, IntervalAction>("Engine", "MoveBy").function("create", &MoveBy::create);

const auto jumpTo = ScriptClass<JumpTo, JumpBy>("Engine", "JumpTo").function("create", &JumpTo::create);

const auto jumpBy = ScriptClass<JumpBy, IntervalAction>("Engine", "JumpBy").function("create", &JumpBy::create);

const auto bezierTo = ScriptClass<BezierTo, IntervalAction>("Engine", "BezierTo").function("create", &BezierTo::create);

const auto splineTo = ScriptClass<SplineTo, IntervalAction>("Engine", "SplineTo").function("create", &SplineTo::create);

const auto skewTo = ScriptClass<SkewTo, IntervalAction>("Engine", "SkewTo").function("create", &SkewTo::create);

const auto delayAction = ScriptClass<Delay, IntervalAction>("Engine", "Delay").function("create", &Delay::create);

const auto showAction = ScriptClass<Show, IntervalAction>("Engine", "Show").function("create", &Show::create);

const auto hideAction = ScriptClass<Hide, IntervalAction>("Engine", "Hide").function("create", &Hide::create);

const auto placeAction = ScriptClass<Place, IntervalAction>("Engine", "Place").function("create", &Place::create);

const auto progressFromTo =
    ScriptClass<ProgressFromTo, IntervalAction>("Engine", "ProgressFromTo").function("create", &ProgressFromTo::create);

const auto scaleTo = ScriptClass<ScaleTo, IntervalAction>("Engine", "ScaleTo")
                         .function("create", overload<float, float>(&ScaleTo::create))
                         .function("create", overload<float, float, float>(&ScaleTo::create));

const auto scaleBy = ScriptClass<ScaleBy, IntervalAction>("Engine", "ScaleBy")
                         .function("create", overload<float, float>(&ScaleBy::create))
                         .function("create", overload<float, float, float>(&ScaleBy::create));

const auto rotateTo = ScriptClass<RotateTo, IntervalAction>("Engine", "RotateTo")
                          .function("create", overload<float, float>(&RotateTo::create))
                          .function("create", overload<float, float, float>(&RotateTo::create));

const auto rotateBy = ScriptClass<RotateBy, IntervalAction>("Engine", "RotateBy")
                          .function("create", overload<float, float>(&RotateBy::create))
                          .function("create", overload<float, float, float>(&RotateBy::create));

const auto fadeTo = ScriptClass<FadeTo, IntervalAction>("Engine", "FadeTo").function("create", &FadeTo::create, false);

const auto fadeIn = ScriptClass<FadeIn, FadeTo>("Engine", "FadeIn").function("create", &FadeIn::create, false);

const auto fadeOut = ScriptClass<FadeOut, FadeTo>("Engine", "FadeOut").function("create", &FadeOut::create, false);

const auto removeSelf =
    ScriptClass<RemoveSelf, IntervalAction>("Engine", "RemoveSelf").function("create", &RemoveSelf::create, true);

const auto animateAction =
    ScriptClass<Animate, IntervalAction>("Engine", "Animate").function("create", &Animate::create, false);

const auto sequenceAction = ScriptClass<Sequence, IntervalAction>("Engine", "Sequence")
                                .function("create", overload<const Array*>(&Sequence::create))
                                .function("create", &inOrder<Sequence>);

const auto parallelAction = ScriptClass<Parallel, IntervalAction>("Engine", "Parallel")
                                .function("create", overload<const Array*>(&Parallel::create))
                                .function("create", &inOrder<Parallel>);

const auto repeatAction = ScriptClass<Repeat, IntervalAction>("Engine", "Repeat").function("create", &Repeat::create);

const auto repeatForever =
    ScriptClass<RepeatForever, Repeat>("Engine", "RepeatForever").function("create", &RepeatForever::create);

const auto easeAction = ScriptClass<Ease, IntervalAction>("Engine", "Ease")
                            .function("create", overload<IntervalAction*, Curve>(&Ease::create))
                            .function("create", overload<IntervalAction*, Curve, float>(&Ease::create))
                            .method("getInnerAction", &Ease::getInnerAction)
                            .constant("Linear", Curve::Linear)
                            .constant("In", Curve::In)
                            .constant("Out", Curve::Out)
                            .constant("InOut", Curve::InOut)
                            .constant("BackIn", Curve::BackIn)
                            .constant("BackOut", Curve::BackOut)
                            .constant("BackInOut", Curve::BackInOut)
                            .constant("SineIn", Curve::SineIn)
                            .constant("SineOut", Curve::SineOut)
                            .constant("SineInOut", Curve::SineInOut)
                            .constant("ExponentialIn", Curve::ExponentialIn)
                            .constant("ExponentialOut", Curve::ExponentialOut)
                            .constant("ExponentialInOut", Curve::ExponentialInOut)
                            .constant("ElasticIn", Curve::ElasticIn)
                            .constant("ElasticOut", Curve::ElasticOut)
                            .constant("ElasticInOut", Curve::ElasticInOut);

const auto callFunction = ScriptClass<CallFunction, IntervalAction>("Engine", "CallFunction")
                              .function("create", overload<int>(&CallFunction::create))
                              .method("execute", &CallFunction::execute);
}
}
