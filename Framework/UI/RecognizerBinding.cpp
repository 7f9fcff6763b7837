/*
 * Describes the gesture recognisers and the objects they report to the script side, under the
 * module name "Recognizer". Each constant is built during static initialisation, and its chained
 * calls pair a script name with a C++ member. The reported objects have getters only, while the
 * concrete recognisers also have a create function, so a script makes a recogniser, sets its
 * targets and limits, and then reads what the targets are given.
 */
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/DragDropRecognizer.h"
#include "Framework/UI/LongPressGestureRecognizer.h"
#include "Framework/UI/PanGestureRecognizer.h"
#include "Framework/UI/PinchGestureRecognizer.h"
#include "Framework/UI/SwipeGestureRecognizer.h"
#include "Framework/UI/TapGestureRecognizer.h"

using namespace engine;

namespace
{
// Constants of one source file are initialised in the order of their definitions, so this one is
// built before those that name GestureRecognizer as their second class. Keep it first.
// overload<int> picks the setTarget that takes an int, since the bare name of an overloaded method
// does not say which one is meant.
const auto base = ScriptClass<GestureRecognizer, Layer>("Recognizer", "GestureRecognizer")
                      .method("setTarget", overload<int>(&GestureRecognizer::setTarget))
                      .method("setCancelsTouchesInView", &GestureRecognizer::setCancelsTouchesInView)
                      .method("getCancelsTouchesInView", &GestureRecognizer::getCancelsTouchesInView)
                      .method("setDefaultTouchFunc", &GestureRecognizer::setDefaultTouchFunc)
                      .method("setBoundingBoxTouchFunc", &GestureRecognizer::setBoundingBoxTouchFunc)
                      .method("stopRecognize", &GestureRecognizer::stopRecognize);

// There is no create here: scripts receive taps from the recogniser. The duration is in
// milliseconds and belongs to a recognised tap; for a start or a failure it is 0.
const auto tap = ScriptClass<Tap, Object>("Recognizer", "Tap")
                     .method("getLocation", &Tap::getLocation)
                     .method("getDuration", &Tap::getDuration);

// The start and failure setters each have a callback form and an int form, and overload<int> takes
// the one that stores a script handler. The recogniser calls both kinds, so a script's target does
// not replace one set from C++. stopGestureRecognition calls the failure targets itself, so a
// failure handler must not call it, or the two would call each other without end.
const auto taps = ScriptClass<TapGestureRecognizer, GestureRecognizer>("Recognizer", "TapGestureRecognizer")
                      .function("create", &TapGestureRecognizer::create)
                      .method("setTapStartTarget", overload<int>(&TapGestureRecognizer::setTapStartTarget))
                      .method("setTapFailedTarget", overload<int>(&TapGestureRecognizer::setTapFailedTarget))
                      .method("setNumberOfTapsRequired", &TapGestureRecognizer::setNumberOfTapsRequired)
                      .method("getNumberOfTapsRequired", &TapGestureRecognizer::getNumberOfTapsRequired)
                      .method("ignoreTapDuration", &TapGestureRecognizer::ignoreTapDuration)
                      .method("ignoreTapDistance", &TapGestureRecognizer::ignoreTapDistance)
                      .method("stopGestureRecognition", &TapGestureRecognizer::stopGestureRecognition);

const auto drag = ScriptClass<DragDrop, Object>("Recognizer", "DragDrop")
                      .method("getBeginPoint", &DragDrop::getBeginPoint)
                      .method("getEndPoint", &DragDrop::getEndPoint)
                      .method("getUserData", &DragDrop::getUserData);

// All three target setters need overload<int>, as in the tap recogniser; a new overload in the
// class leaves these entries valid as long as the int form stays.
const auto drags = ScriptClass<DragDropRecognizer, GestureRecognizer>("Recognizer", "DragDropRecognizer")
                       .function("create", &DragDropRecognizer::create)
                       .method("setDragStartTarget", overload<int>(&DragDropRecognizer::setDragStartTarget))
                       .method("setDragTarget", overload<int>(&DragDropRecognizer::setDragTarget))
                       .method("setDropTarget", overload<int>(&DragDropRecognizer::setDropTarget))
                       .method("setEnabled", &DragDropRecognizer::setEnabled)
                       .method("getEnabled", &DragDropRecognizer::getEnabled)
                       .method("setUserData", &DragDropRecognizer::setUserData)
                       .method("getUserData", &DragDropRecognizer::getUserData);

const auto press =
    ScriptClass<LongPress, Object>("Recognizer", "LongPress").method("getLocation", &LongPress::getLocation);

const auto presses =
    ScriptClass<LongPressGestureRecognizer, GestureRecognizer>("Recognizer", "LongPressGestureRecognizer")
        .function("create", &LongPressGestureRecognizer::create)
        .method("setMinimumPressDuration", &LongPressGestureRecognizer::setMinimumPressDuration)
        .method("getMinimumPressDuration", &LongPressGestureRecognizer::getMinimumPressDuration);

const auto pan = ScriptClass<Pan, Object>("Recognizer", "Pan")
                     .method("getLocation", &Pan::getLocation)
                     .method("getDelta", &Pan::getDelta);

const auto pans = ScriptClass<PanGestureRecognizer, GestureRecognizer>("Recognizer", "PanGestureRecognizer")
                      .function("create", &PanGestureRecognizer::create);

// The type reaches scripts as a plain number: 1 when the fingers are closer than at their start,
// otherwise 2. A change to PinchType therefore has to be matched in the scripts that compare it.
const auto pinch = ScriptClass<Pinch, Object>("Recognizer", "Pinch").method("getType", &Pinch::getType);

const auto pinches = ScriptClass<PinchGestureRecognizer, GestureRecognizer>("Recognizer", "PinchGestureRecognizer")
                         .function("create", &PinchGestureRecognizer::create);

// This direction is a single one of the values 1, 2, 4 and 8, unlike the recogniser's getDirection
// below, which returns all the allowed ones together.
const auto swipe = ScriptClass<Swipe, Object>("Recognizer", "Swipe")
                       .method("getDirection", &Swipe::getDirection)
                       .method("getLocation", &Swipe::getLocation);

// Directions are combined by adding their values: 3 allows right (1) and left (2). The mask starts
// at 0, which allows none, so a script has to call setDirection before a swipe can be recognised.
// The start and failure targets of the class take engine callbacks only and have no entry here.
const auto swipes = ScriptClass<SwipeGestureRecognizer, GestureRecognizer>("Recognizer", "SwipeGestureRecognizer")
                        .function("create", &SwipeGestureRecognizer::create)
                        .method("setDirection", &SwipeGestureRecognizer::setDirection)
                        .method("getDirection", &SwipeGestureRecognizer::getDirection)
                        .method("setMaxDuration", &SwipeGestureRecognizer::setMaxDuration)
                        .method("getMaxDuration", &SwipeGestureRecognizer::getMaxDuration)
                        .method("setMinDistance", &SwipeGestureRecognizer::setMinDistance)
                        .method("getMinDistance", &SwipeGestureRecognizer::getMinDistance)
                        .method("setOffsetThreshold", &SwipeGestureRecognizer::setOffsetThreshold)
                        .method("getOffsetThreshold", &SwipeGestureRecognizer::getOffsetThreshold);
}
