/*
 * Makes actions, particle effects, self-listing sprites and labels, selection boxes, vectors and
 * map coordinates available to scripts. The registration happens while the constants below are
 * initialised, rather than in a function that someone must call. Within this code they are
 * initialised from top to bottom, so ShakeAction is described before ShakeExtAction, which names
 * it as its base. function() registers calls made without an object, such as creators, and
 * method() registers those made on one.
 */
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/AutoRemoveLabel.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/Graphics/Math/Map3DCoord.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Framework/Graphics/RunNumber.h"
#include "Framework/Graphics/RunPath.h"
#include "Framework/Graphics/SelectBox.h"
#include "Framework/Graphics/ShakeAction.h"

#include <tuple>

using namespace engine;
using namespace cgMath;

namespace
{
// Both forms share one script name and differ in the number of floats. overload<>() is needed
// because the bare name of an overloaded function does not say which one is meant.
const auto shake = ScriptClass<ShakeAction, IntervalAction>("Graphics", "ShakeAction")
                       .function("actionWithDuration", overload<float, float>(&ShakeAction::actionWithDuration))
                       .function("actionWithDuration", overload<float, float, float>(&ShakeAction::actionWithDuration));

// Registered under "Game", unlike the other classes here, which are under "Graphics"; scripts
// depend on that name. Its forms end in a bool, so the one with three arguments differs from
// ShakeAction's only in the type of the last.
const auto wobble =
    ScriptClass<ShakeExtAction, ShakeAction>("Game", "ShakeExtAction")
        .function("actionWithDuration", overload<float, float, bool>(&ShakeExtAction::actionWithDuration))
        .function("actionWithDuration", overload<float, float, float, bool>(&ShakeExtAction::actionWithDuration));

const auto fade = ScriptClass<FadeToEx, IntervalAction>("Graphics", "FadeToEx")
                      .function("create", &FadeToEx::create)
                      .method("setStartOpacity", &FadeToEx::setStartOpacity);

// Scripts get the handler overload that takes an int; RunPath below does the same.
const auto number = ScriptClass<RunNumber, IntervalAction>("Graphics", "RunNumber")
                        .function("create", &RunNumber::create)
                        .method("setUpdateHandler", overload<int>(&RunNumber::setUpdateHandler));

const auto path = ScriptClass<RunPath, IntervalAction>("Graphics", "RunPath")
                      .function("create", &RunPath::create)
                      .method("setUpdateHandler", overload<int>(&RunPath::setUpdateHandler));

// Adds just the clearing call to what Sprite offers. It works on the list shared by the whole
// class, so it takes no object.
const auto sprites = ScriptClass<AutoRemoveSprite, Sprite>("Graphics", "AutoRemoveSprite")
                         .function("clearRecordedSprites", &AutoRemoveSprite::clearRecordedSprites);

const auto labels = ScriptClass<AutoRemoveLabel, Label>("Graphics", "AutoRemoveLabel")
                        .function("clearRecordedLabels", &AutoRemoveLabel::clearRecordedLabels);

/// Scripts make every effect with node(). This serves the classes that have none.
template <class T> T* started()
{
    // Gives make<T>() a plain function address for each class, which function() can register under
    // the name "node" like the classes' own creators.
    return make<T>();
}

const auto rain =
    ScriptClass<ParticleRain, ParticleSystem>("Graphics", "ParticleRain").function("node", &ParticleRain::node);
const auto fertilizer = ScriptClass<ParticleFertilize, ParticleSystem>("Graphics", "ParticleFertilize")
                            .function("node", &ParticleFertilize::node);
// Besides its creator it exposes the snow's alpha for reading and writing, so scripts can change
// it on a running effect.
const auto snow = ScriptClass<ParticleSnow, ParticleSystem>("Graphics", "ParticleSnow")
                      .function("node", &ParticleSnow::node)
                      .method("setSnowAlpha", &ParticleSnow::setSnowAlpha)
                      .method("getSnowAlpha", &ParticleSnow::getSnowAlpha);
const auto firework = ScriptClass<ParticleFirework, ParticleSystem>("Graphics", "ParticleFirework")
                          .function("node", &ParticleFirework::node);
const auto touch =
    ScriptClass<ParticleTouch, ParticleSystem>("Graphics", "ParticleTouch").function("node", &started<ParticleTouch>);
const auto laser =
    ScriptClass<ParticleLaser, ParticleSystem>("Graphics", "ParticleLaser").function("node", &started<ParticleLaser>);
const auto star =
    ScriptClass<ParticleStar, ParticleSystem>("Graphics", "ParticleStar").function("node", &started<ParticleStar>);

// Named without a base class, unlike the actions and effects above.
const auto boxes = ScriptClass<SelectBox>("Graphics", "SelectBox")
                       .function("create", &SelectBox::create)
                       .function("createCube", &SelectBox::createCube);

// Vectors are read as v:at(0).

const auto vector2 = ScriptClass<cgVector<2>>("Graphics", "cgVector2")
                         .method("at", [](const cgVector<2>& self, int i) { return i >= 0 && i < 2 ? self[i] : 0; });
// Indexes run from 0 to 2. Others, such as -1 or 3, give 0, so a wrong index in a script does not
// read past the vector.
const auto vector3 = ScriptClass<cgVector<3>>("Graphics", "cgVector3")
                         .method("at", [](const cgVector<3>& self, int i) { return i >= 0 && i < 3 ? self[i] : 0; });
// Free functions, so they belong to the module and not to a class. The number of arguments, three
// or two, selects the form.
const auto vectors = ScriptGlobals("Graphics")
                         .function("vec", overload<float, float, float>(&vec))
                         .function("vec", overload<float, float>(&vec));

// The two forms of rand are told apart by their arguments: none, or a centre with two radii.
const auto coordinates =
    ScriptClass<Map3DCoord>("Graphics", "Map3DCoord")
        .constructor<>()
        .method("setup", &Map3DCoord::setup)
        .method("limit", &Map3DCoord::limit)
        .method("getUnitX", &Map3DCoord::getUnitX)
        .method("getUnitY", &Map3DCoord::getUnitY)
        .method("getUnitZ", &Map3DCoord::getUnitZ)
        .method("getMinXYZ", &Map3DCoord::getMinXYZ)
        .method("getMaxXYZ", &Map3DCoord::getMaxXYZ)
        .method("getCenterXYZ", &Map3DCoord::getCenterXYZ)
        .method("convert", &Map3DCoord::convert)
        .method("rand", overload<>(&Map3DCoord::rand))
        .method("rand",
                [](const Map3DCoord& self, const cgVector<3>& centre, float minRadius, float maxRadius)
                {
                    // The C++ method hands its point back through a reference argument. Here it
                    // becomes a second result, so scripts pass three arguments and get a flag and
                    // a point.
                    cgVector<3> point;
                    // Runs before the tuple is built, which copies the point. Scripts should look
                    // at the flag first, as the point counts only when it is true.
                    const bool isFound = self.rand(centre, minRadius, maxRadius, point);
                    return std::tuple(isFound, point);
                });
}
