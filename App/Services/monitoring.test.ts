import { monitor } from './monitoring';

test('all steps of one operation share an identifier, and the next operation gets its own', () => {
  const order = monitor('HB_CONTO_CORRENTE', 'bonifico_ricorrente');
  const prepared = order.first('prepare', 'periodicityMONTHLY');
  expect(prepared).toEqual({
    uuid: expect.any(String),
    productName: 'home-banking-conto-corrente',
    serviceName: 'bonifico-ricorrente',
    subServiceName: 'bonifico-ricorrente-step-1',
    operationDetail: 'mensile',
  });
  expect(order.next('execute')).toMatchObject({
    uuid: prepared.uuid,
    subServiceName: 'bonifico-ricorrente-step-2#',
    operationDetail: undefined,
  });
  expect(order.first('prepare').uuid).not.toBe(prepared.uuid);
});

test('a detail that is not in the table is sent unchanged', () => {
  expect(monitor('HB_TRASV', 'login').next('unlock', 'RSSMRA80A01H501U').operationDetail).toBe('RSSMRA80A01H501U');
});

test('misspelt steps do not compile', () => {
  // @ts-expect-error: there is no such step
  expect(monitor('HB_TRASV', 'login').next('prepares').subServiceName).toBeUndefined();
});
