using System.Numerics;

namespace Client.Core;

/// <summary>What cells have to do with hundredths and with maps.</summary>
public static class KXMapPosExtension
{
    extension(KXMapPos cell)
    {
        public PTBVector normalized => KXMapPos.Distance(cell).v is > 0 and var length
            ? new(PTBFloatValue.makeFromValue(cell.x * 10000L / length), PTBFloatValue.makeFromValue(cell.z * 10000L / length)) : default;

        public static KXMapPos From(PTBVector vector) => vector.ToMapPos();

        public static PTBFloatValue Distance(KXMapPos vec) => new(MathF.Sqrt(KXMapPos.SqrDistance(vec)));
        public static PTBFloatValue Distance(KXMapPos begin, KXMapPos end) => new(MathF.Sqrt(KXMapPos.SqrDistance(begin, end)));

        /// <summary>A place on the map's ground, so much of the way to a cell.</summary>
        public static Vector3 Percent(Vector3 begin, KXMapPos end, float percent, _IKXBasicMapData map)
        {
            var place = Vector3.Lerp(begin, end.ToVector3(0), Math.Clamp(percent, 0, 1));
            return place.SetY(map.getPosHeight(place.X, place.Z, end.x, end.z));
        }

        public Vector3 ToVector3(_IKXBasicMapData map) => cell.ToVector3(map.getShowPointHeight(cell) * 0.01f);
        public Vector3 getMapVector(_IKXBasicMapData map) => cell.ToVector3(map);
    }
}
