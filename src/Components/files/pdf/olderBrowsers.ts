// Browsers from before 2024 lack these. What else they lack, the package brings along.

Promise.withResolvers ??= <Value>() => {
  let resolve: PromiseWithResolvers<Value>['resolve'] = () => {};
  let reject: PromiseWithResolvers<Value>['reject'] = () => {};
  const promise = new Promise<Value>((...ends) => {
    [resolve, reject] = ends;
  });
  return { promise, resolve, reject };
};

if (!('toSpliced' in Array.prototype))
  Object.defineProperty(Array.prototype, 'toSpliced', {
    value(this: unknown[], start: number, deleteCount: number) {
      const copy = [...this];
      copy.splice(start, deleteCount);
      return copy;
    },
  });

export {};
