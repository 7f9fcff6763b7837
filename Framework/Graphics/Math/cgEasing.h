#pragma once

namespace cgMath
{
// Turn elapsed time into the progress of a movement: t is the time, b the start, c the change and d the duration.
// "In" starts gently, "Out" ends gently.

float Linear(float t, float b, float c, float d);

float QuadIn(float t, float b, float c, float d);
float QuadOut(float t, float b, float c, float d);
float QuadInOut(float t, float b, float c, float d);

float CubicIn(float t, float b, float c, float d);
float CubicOut(float t, float b, float c, float d);
float CubicInOut(float t, float b, float c, float d);

float QuartIn(float t, float b, float c, float d);
float QuartOut(float t, float b, float c, float d);
float QuartInOut(float t, float b, float c, float d);

float QuintIn(float t, float b, float c, float d);
float QuintOut(float t, float b, float c, float d);
float QuintInOut(float t, float b, float c, float d);

float ExpoIn(float t, float b, float c, float d);
float ExpoOut(float t, float b, float c, float d);
float ExpoInOut(float t, float b, float c, float d);

float CircIn(float t, float b, float c, float d);
float CircOut(float t, float b, float c, float d);
float CircInOut(float t, float b, float c, float d);

float SineIn(float t, float b, float c, float d);
float SineOut(float t, float b, float c, float d);
float SineInOut(float t, float b, float c, float d);

float BackIn(float t, float b, float c, float d);
float BackOut(float t, float b, float c, float d);
float BackInOut(float t, float b, float c, float d);

float ElasticIn(float t, float b, float c, float d);
/// The last two have no effect.
float ElasticOut(float t, float b, float c, float d, float = 0, float = 0);
float ElasticInOut(float t, float b, float c, float d);

float BounceIn(float t, float b, float c, float d);
float BounceOut(float t, float b, float c, float d);
float BounceInOut(float t, float b, float c, float d);
}
